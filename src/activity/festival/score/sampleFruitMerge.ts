import type { FruitMergeConfig } from './fruitMerge';

/** What the world offers and the preview shows. */
export const sampleFruitMerge: FruitMergeConfig = [
  0,
  0,
  0,
  [
    [
      [1, 4000, 0],
      [2, 3000, 1],
      [3, 2000, 3],
      [4, 1000, 6],
      [5, 0, 10],
      [6, 0, 15],
      [7, 0, 25],
      [8, 0, 40],
      [9, 0, 100],
    ],
    [
      ['1.点击果篮上方，让水果从手指处落下'],
      ['2.两个相同的水果相碰，会合成更大的一个'],
      ['3.水果用完，或堆得高过红线即结束'],
    ],
    0,
    [1, 1, 2, 1],
    40,
  ],
];
