import type { Thing } from '../../../bag/item/ItemTable';
import { EntityType } from '../../../data/EntityType';
import type { RunePlaceConfig, RuneSwapConfig } from './runeSwap';

/** By quality, and twice as much for the last level. */
const amounts = [
  [3, 1],
  [4, 2],
  [5, 3],
  [6, 5],
  [7, 8],
] as const;

const swapFor = (item: number): RuneSwapConfig => {
  const price = (num: number): Thing => [EntityType.Item, item, num];
  return [
    [EntityType.Rune, amounts.map(([quality, num]) => [quality, [price(num), price(num * 2)]])],
    [EntityType.Item, [[1, [price(10)]]]],
  ];
};

export const sampleRuneSwap = swapFor(30000660);
export const sampleDragonSwap = swapFor(30000662);

export const sampleRunePlace: RunePlaceConfig = [
  [EntityType.Rune, [2, 3, 4].map((num, i) => [i + 1, [[EntityType.Item, 30000661, num]]])],
];
