import type { OpenCondition } from '../core/open/FunctionOpenMgr';
import { json, num, rewards, text, unread } from '../core/tables/columns';
import { defineTable, type RowOf } from '../core/tables/defineTable';
import type { HeroClass } from '../data/HeroClass';

/** [a unit in `UnitAttrTable`] */
const unit = json<readonly number[]>();
/** Who stands on each place. Most are empty. */
const places = { pos1: unit, pos2: unit, pos3: unit, pos4: unit, pos5: unit, pos6: unit };

/** The world boss of each weekday, Monday 1 to Sunday 7. */
export const BossTierTable = defineTable('BossTierTable', {
  code: num,
  _: unread(),
  ...places,
  power: unread(),
  /** Its picture among the icons of heroes. */
  bossImage: text,
  spare: unread(),
});
export type BossTierRow = RowOf<typeof BossTierTable>;

/** The calamity's bosses, one after the other. */
export const BossTable = defineTable('BossTable', {
  code: num,
  ...places,
  power: unread(),
  bossImage: text,
  spare: unread(),
});
export type BossRow = RowOf<typeof BossTable>;

/** A box that opens at so much damage. Those of one boss stand one below the other, the highest last. */
const box = { code: num, hurt: num, rewards };

export const BossDamageRewardTable = defineTable('BossDamageRewardTable', {
  ...box,
  /** In `BossTierTable`. */
  group: num,
  /** Only for players to whom the condition applies. */
  extraRewards: rewards,
  extraCondition: json<OpenCondition>(),
  _: unread(),
});

export const CalamityRewardTable = defineTable('CalamityRewardTable', {
  ...box,
  /** In `BossTable`. */
  bossCode: num,
  _: unread(3),
});

export type DamageBox = Pick<RowOf<typeof BossDamageRewardTable>, keyof typeof box> &
  Partial<Pick<RowOf<typeof BossDamageRewardTable>, 'extraRewards' | 'extraCondition'>>;

/** The star bosses of each weekday, Monday 1 to Sunday 7. Each list has an element for each boss. */
export const StarBossTable = defineTable('StarBossTable', {
  code: num,
  pos: json<readonly (readonly [place: number, unit: readonly number[]])[]>(),
  /** The function that keeps the team, by which one boss is known on all its days; and who may stand in it. */
  heroClass: json<readonly (readonly [funcId: number, ...classes: HeroClass[]])[]>(),
  /** Among the icons of heroes. */
  bossImage: json<readonly string[]>(),
  cardBg: json<readonly string[]>(),
  viewBg: json<readonly string[]>(),
  _: unread(),
});
export type StarBossRow = RowOf<typeof StarBossTable>;
