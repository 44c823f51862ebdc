import type { Thing } from '../../bag/item/ItemTable';
import { json, num, unread } from '../../core/tables/columns';
import { defineTable } from '../../core/tables/defineTable';

/** By `ToyMakeType`. */
export const ToyMakeTable = defineTable('ToyMakeTable', {
  code: num,
  /** Seconds from one free treasure to the next. */
  freeRule: json<readonly [unknown, interval: number]>(),
  /** Of one treasure: so many of one item. */
  cost: json<readonly Thing[]>(),
});

/** What points bring, in the order of the codes. */
export const ToyMakePointTable = defineTable('ToyMakePointTable', {
  code: num,
  /** `ToyMakeType` */
  makeType: num,
  points: num,
  reward: json<readonly Thing[]>(),
});

/** What can come out of the furnace. */
export const ToyMakePoolTable = defineTable('ToyMakePoolTable', {
  code: num,
  _: unread(),
  /** The first thing is shown. */
  reward: json<readonly Thing[]>(),
});

/** One in a hundred: a thing's name, and its chances with both types. */
export type ToyMakeRate = readonly [name: string, normal: string | number, advanced: string | number];

/** What the preview shows. */
export const ToyMakePreviewTable = defineTable('ToyMakePreviewTable', {
  /** From 1 to 4: treasures. Above: chances. */
  code: num,
  /** Codes of treasures, or `ToyMakeRate`s. */
  previewList: json<readonly number[] | readonly ToyMakeRate[]>(),
});
