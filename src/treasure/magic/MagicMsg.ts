import { type Decoded, list, map, message, one, text, u32, u64 } from '../../net/message/message';
import { ask, push, query, serverModule } from '../../net/message/serverModule';
import { Magical } from '../../net/records/Magical';
import { EntityList, UuidNum } from '../../net/records/SEntity';
import { SCost, SReward } from '../../net/records/SReward';

/** A weapon that the player has had. */
export const MagicHandbookEntry = message({
  code: u64(1),
  /** Its highest star so far. */
  num: u32(2),
  dt: u64(3),
});
export interface MagicHandbookEntry extends Decoded<typeof MagicHandbookEntry> {}

export const MagicHandbookRecord = message({
  /** Those that were activated. */
  claimedStars: list(1, u32),
});
export interface MagicHandbookRecord extends Decoded<typeof MagicHandbookRecord> {}

const weapon = { uuid: text(1) };
/** Other weapons are used up, so many of each stack. */
const withMaterials = { ...weapon, materials: list(2, UuidNum) };
const changed = { magical: one(2, Magical) };
const preview = { refundPreview: one(2, EntityList) };

/** Server module 73 */
export const MagicMsg = serverModule(73, {
  info: query(
    3,
    {},
    {
      magicals: list(2, Magical),
      entries: list(3, MagicHandbookEntry),
      /** By code. */
      handbookRecords: map(4, u64, MagicHandbookRecord),
    },
  ),
  wear: ask(5, { ...weapon, heroUuid: text(2) }, changed),
  takeOff: ask(7, { ...weapon, heroUuid: text(2) }, changed),
  levelUp: ask(9, withMaterials, { magicals: list(2, Magical), reward: one(3, SReward), cost: one(4, SCost) }),
  /** `pos` is that of the entry. */
  starUp: ask(11, { ...withMaterials, pos: u32(3) }, { magicals: list(2, Magical), cost: one(4, SCost) }),
  engrave: ask(13, { ...weapon, itemCode: u64(2), pos: u32(3) }, { ...changed, cost: one(3, SCost) }),
  reset: ask(15, weapon, { ...changed, reward: one(3, SReward) }),
  resetPreview: query(17, weapon, preview),
  changed: push(19, { magicals: list(1, Magical) }),
  /** `id` is the weapon's code. */
  claimHandbook: ask(
    20,
    { id: u64(1), starLevel: u64(2) },
    { reward: one(3, SReward), handbookRecords: map(4, u64, MagicHandbookRecord) },
  ),
  handbookPush: push(22, { entries: list(1, MagicHandbookEntry) }),

  soulLevelUp: ask(23, weapon, { magicals: list(2, Magical), cost: one(3, SCost) }),
  soulSectionBreak: ask(
    25,
    { ...weapon, uuidInfos: list(2, UuidNum) },
    { cost: one(2, SCost), magicals: list(3, Magical), reward: one(4, SReward) },
    { once: true },
  ),
  resetSoul: ask(27, weapon, { ...changed, reward: one(3, SReward), cost: one(4, SCost) }),
  resetSoulPreview: query(29, weapon, preview),
  soulRealmBreak: ask(31, weapon, { magicals: list(2, Magical), cost: one(3, SCost) }),
});
