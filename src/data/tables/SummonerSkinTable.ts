import { json, num } from '../../core/tables/columns';
import { defineTable, type RowOf } from '../../core/tables/defineTable';

/** Looks of the player's own figure. */
export const SummonerSkinTable = defineTable('SummonerSkinTable', {
  /** In `HeroModelTable`. */
  code: num,
  attrs: json<[id: number, value: number][]>(),
  /** What the skin costs. */
  consume: json<[kind: number, code: number, num: number][]>(),
  /** Points for the handbook. */
  collectExp: num,
  quality: num,
  /** 0: the game doesn't show it yet. */
  shown: num,
  /** 1: the look that everybody begins with. */
  defaultSkin: num,
});
export type SummonerSkinRow = RowOf<typeof SummonerSkinTable>;
