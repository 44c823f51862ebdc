import { type Decoded, list, map, message, one, u32, u64 } from '../net/message/message';
import { ask, serverModule } from '../net/message/serverModule';
import { Hero } from '../net/records/Hero';

/** A hero that the player once had. */
export const HeroCollectEntry = message({ code: u32(1), num: u32(2), dt: u64(3) });
export interface HeroCollectEntry extends Decoded<typeof HeroCollectEntry> {}

export const HeroKindEntry = message({ heroKind: u32(1), transformLevel: u32(2), dt: u64(3) });
export interface HeroKindEntry extends Decoded<typeof HeroKindEntry> {}

export const KindRewardRecord = message({ claimedLevels: list(1, u32) });
export interface KindRewardRecord extends Decoded<typeof KindRewardRecord> {}

export const HandbookInfo = message({
  activatedCodes: list(1, u64),
  claimedStarRewards: list(2, u32),
  starExp: u32(3),
  /** By kind of hero. */
  kindRewards: map(4, u64, KindRewardRecord),
});
export interface HandbookInfo extends Decoded<typeof HandbookInfo> {}

/** Server module 7: the player's heroes. */
export const HeroMsg = serverModule(7, {
  heroList: ask(3, {}, { heroes: list(2, Hero), version: u32(3) }),
  handbookRequest: ask(
    28,
    {},
    { books: list(2, HeroCollectEntry), kindEntries: list(3, HeroKindEntry), bookInfo: one(4, HandbookInfo) },
  ),
});
