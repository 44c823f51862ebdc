import { type Decoded, list, map, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { SoulCastHero } from '../../net/records/Hero';
import { SCost } from '../../net/records/SReward';

/** The casting that is under way: it takes time, and then the hero's next step can be paid. */
export const SoulCastInfo = message({
  /** Points at `progressTime`. They grow by themselves, see `castRun`. */
  current: u64(1),
  target: u64(2),
  /** JSON: a list of `CastGoal`. */
  goals: text(3),
  /** Whom it is for; empty when the player has chosen nobody. */
  heroUuid: text(4),
  /** Server seconds. */
  progressTime: u64(5),
  /** Today. */
  adCount: u32(6),
  /** Server seconds. */
  lastAdTime: u32(7),
});
export interface SoulCastInfo extends Decoded<typeof SoulCastInfo> {}

const ofHero = { uuid: text(1) };

/** Server module 85: soul casting of heroes. */
export const SoulCastMsg = serverModule(85, {
  info: query(2, {}, { heroes: list(2, SoulCastHero), info: one(3, SoulCastInfo) }),
  select: ask(4, ofHero, { heroes: list(3, SoulCastHero), info: one(4, SoulCastInfo) }, { once: true }),
  /** A skill by the stage whose breakthrough offers it. */
  chooseTalent: ask(6, { uuid: text(1), choice: map(2, u32, u64) }, { hero: one(2, SoulCastHero) }, { once: true }),
  cast: ask(8, ofHero, { cost: one(2, SCost), hero: one(3, SoulCastHero), info: one(4, SoulCastInfo) }),
  resetTalent: ask(10, ofHero, { cost: one(2, SCost), hero: one(3, SoulCastHero) }),
  infoPush: push(12, { info: one(2, SoulCastInfo) }),
  heroPush: push(13, { heroes: list(1, SoulCastHero), info: one(2, SoulCastInfo) }),
  refresh: query(14, {}, { info: one(3, SoulCastInfo) }),
  watchAd: ask(16, {}, { info: one(3, SoulCastInfo) }),
  useItem: ask(18, { num: u32(1) }, { info: one(2, SoulCastInfo), cost: one(3, SCost) }),
});
