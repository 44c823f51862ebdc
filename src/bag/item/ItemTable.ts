import { json, num, text, unread } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

export type Thing = readonly [kind: number, code: number, num: number];

/** How items are composed: `need` pieces of one make what is in `pool`. */
export interface ComposeEffect {
  readonly need?: number;
  readonly pool?: readonly Thing[];
}

/** Packs list what is in them. Others name something by one or two numbers: a skin, goods, a rune. */
export type ItemEffect = ComposeEffect | readonly (number | readonly number[])[];

/** Everything that the player can hold any number of. */
export const ItemTable = defineTable('ItemTable', {
  id: num,
  name: text,
  icon: text,
  actId: unread(),
  sellValue: unread(),
  /** `ItemSubType` */
  kind: num,
  heroKind: unread(2),
  /** What it gives or needs. `ItemData` knows how to read it. */
  effect: json<ItemEffect>(),
  spare10: unread(),
  quality: num,
  /** The most that the player may hold; 0 is no limit. */
  limit: num,
  spare13: unread(),
  useMode: num,
  desc: text,
  /** 0: the bag doesn't list it. */
  showInBag: num,
  spare17: unread(2),
  /** Where an item with `ItemUseMode.Jump` is used: a function id or a view. */
  jumpTarget: text,
  /** The function that must be open before it can be used. */
  funcId: num,
  /** 1: it goes with its activity, and the player is told. */
  tipFlag: num,
  /** Whether the player says how many are used. 0: one at a time. 1: all of them, unless they say otherwise. */
  amountMode: num,
  /** The goods of a shop that it can be bought as. */
  shopItemId: num,
  /** "1": a reward of it is used at once, and the player is only told. */
  splitReward: text,
  spare25: unread(),
  /** Not 0: testers get it with everything else. */
  gmGrant: num,
});
export type ItemRow = RowOf<typeof ItemTable>;
