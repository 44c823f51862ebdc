import type { Thing } from '../../bag/item/ItemTable';
import { Logger } from '../../core/log/Logger';
import { json, num, text } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

type Attr = readonly [id: number, value: number];

/** Colours of runes. Each slot takes one of them. */
export enum RuneColor {
  Zero = 0,
  Red = 1,
  Green = 2,
  Blue = 3,
}

export const RuneTable = defineTable('RuneTable', {
  code: num,
  /** `RuneColor` */
  kind: num,
  /** 1 to 6 */
  level: num,
  attrs: json<readonly Attr[]>(),
  /** With one, the bag offers to take it apart on its own. */
  markText: text,
  icon: text,
  name: text,
  quality: num,
  /** Of its skeleton; only the best ones have any. */
  effectName: text,
  /** 1: of the last level, and can be taken apart on its own as well. */
  groupFlag: num,
});
export type RuneRow = RowOf<typeof RuneTable>;

/** Others are left out, wherever they come from. */
export function isKnownRune({ code }: { code: number }): boolean {
  const isKnown = RuneTable.get(code) !== undefined;
  if (!isKnown) Logger.error(`There is no rune ${code}`);
  return isKnown;
}

/** Where a hero wears runes. */
export const RuneSlotTable = defineTable('RuneSlotTable', {
  /** From 1 */
  pos: num,
  /** The slot opens when the player has passed it. */
  unlockStage: num,
  /** The `RuneColor` that it takes. */
  kind: num,
});

export enum RuneComposeInputType {
  /** That very rune. */
  Code = 1,
  /** Any rune of a colour and a level; the player chooses. */
  KindLevel = 2,
}

/** One rune, as material for another one. */
export type RuneInput =
  | readonly [type: RuneComposeInputType.Code, rune: Thing]
  | readonly [type: RuneComposeInputType.KindLevel, rune: readonly [kind: number, level: number, num: number]];

/** Recipes, by the rune that they make. */
export const RuneComposeTable = defineTable('RuneComposeTable', {
  code: num,
  /** Three */
  inputs: json<readonly RuneInput[]>(),
  /** Of these the player chooses one for the new rune. */
  customAttrs: json<readonly (readonly [id: number, attr: number, value: number])[]>(),
  costs: json<readonly Thing[]>(),
});
