import type { ScoreMark } from '../score/marks';

/** How an activity with the stacking game is configured: what the floors of a day bring, and the lines of the rules. */
export type TowerConfig = readonly [
  marks: readonly ScoreMark[],
  texts: readonly [rules: readonly (readonly [text: string])[]],
];

export interface TowerData {
  /** The most floors today. */
  hGrade?: number;
}

export interface TowerResult {
  /** Floors. */
  score: number;
}

/** What the world offers and the preview shows. */
export const sampleTower: TowerConfig = [
  [
    [0, 3, [[1, 2, 5000]]],
    [0, 6, [[3, 30000002, 10]]],
    [0, 10, [[1, 1, 50]]],
    [0, 15, [[3, 30000001, 2]]],
    [0, 20, [[1, 1, 100]]],
    [0, 30, [[3, 30000005, 1]]],
  ],
  [[['点击屏幕，放下摆动的楼层'], ['楼层落偏或落空，游戏结束'], ['层数越高，奖励越丰厚，每日重新计算']]],
];
