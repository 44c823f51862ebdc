import type { Thing } from '../bag/item/ItemTable';
import { costs, json, num, text, unread } from '../core/tables/columns';
import { defineListTable, defineTable, type RowOf } from '../core/tables/defineTable';

type Attr = readonly [id: number, value: number];

/** What can be fished in the river. */
export const SpiritTable = defineTable('SpiritTable', {
  code: num,
  name: text,
  /** `SpiritKind` */
  kind: num,
  speciesText: text,
  /** Of its skeleton. */
  model: text,
  icon: text,
  quality: num,
  _: unread(),
  /** What it sells for. Without one it can't be sold. */
  price: json<readonly Thing[]>(),
  spare10: unread(3),
  /** Said when it is caught. */
  catchText: text,
  desc: text,
  /** 0: in lists its skeleton stands further to the right. */
  modelAlign: num,
});
export type SpiritRow = RowOf<typeof SpiritTable>;

export const SpiritKindTable = defineTable('SpiritKindTable', {
  /** `SpiritKind` */
  kind: num,
  name: text,
});

// ---------------------------------------------------------------- tackle

export const TackleTable = defineTable('TackleTable', {
  code: num,
  name: text,
  /** `TackleKind` */
  kind: num,
  icon: text,
});

/** A row for each piece and each of its levels. */
export const TackleLevelTable = defineListTable('TackleLevelTable', {
  /** In `TackleTable`. */
  code: num,
  level: num,
  name: text,
  quality: num,
  /** By `FishingAttr`. */
  attrs: json<readonly Attr[]>(),
  /** The task that must be done before the next level; 0 is none. */
  breakTask: num,
  /** Of the next level. */
  cost: json<readonly Thing[]>(),
});
export type TackleLevelRow = RowOf<typeof TackleLevelTable>;

/** What `FishingAttr` is called. */
export const FishingEntityTable = defineTable('FishingEntityTable', {
  kind: num,
  name: text,
  _: unread(2),
  /** Not 0: of several pieces that have it only the last one counts. */
  exclusive: num,
});

/** How good an attribute of a tackle piece is that came by chance. */
export const FishingRerollAttrTable = defineTable('FishingRerollAttrTable', {
  id: num,
  /** In `QualityColor`. */
  colourGrade: num,
  _: unread(2),
  quality: num,
});

// ---------------------------------------------------------------- islands and levels

export const FishingIslandTable = defineTable('FishingIslandTable', {
  id: num,
  name: text,
  icon: text,
  /** The landscape behind the fishing. */
  bg: text,
  /** The soul-master level that opens it. With 0 it is open from the start, and never new. */
  unlockLevel: num,
});

/** Sets of the handbook: who has caught all spirits of one may activate it. */
export const FishingSetTable = defineTable('FishingSetTable', {
  code: num,
  name: text,
  /** In `FishingIslandTable`. */
  island: num,
  islandName: text,
  _: unread(),
  /** For all heroes. */
  rewardAttrs: json<readonly Attr[]>(),
  setSpirits: json<readonly number[]>(),
});
export type FishingSetRow = RowOf<typeof FishingSetTable>;

/** 魂师 */
export const SoulMasterTable = defineTable('SoulMasterTable', {
  level: num,
  name: text,
  /** To the next level; 0 at the last one. */
  exp: num,
  /** By `FishingAttr`. */
  attrs: json<readonly Attr[]>(),
  /** Tasks that must be done before the next level. */
  breakTasks: json<readonly number[]>(),
});
export type SoulMasterRow = RowOf<typeof SoulMasterTable>;

// ---------------------------------------------------------------- soul jars

/** Levels of soul jars, those of the heroes and the player's own one. */
export const EssenceGearTable = defineTable('EssenceGearTable', {
  level: num,
  _: unread(2),
  /** 0 at the last one. */
  nextLevel: num,
  /** How many spirits of each `SpiritKind` have room. */
  kindSlots: json<readonly (readonly [kind: number, count: number])[]>(),
  /** Raises their attributes, in ten-thousandths. */
  jarLevelBonus: num,
  cost: costs,
  /** Comes before the next level; most levels have none. */
  breakCost: costs,
});
export type EssenceGearRow = RowOf<typeof EssenceGearTable>;

export const SoulJarStepTable = defineTable('SoulJarStepTable', {
  code: num,
  level: num,
  step: num,
  cost: json<readonly Thing[]>(),
  reward: json<readonly Thing[]>(),
});
