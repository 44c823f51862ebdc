import type { Thing } from '../../bag/item/ItemTable';

/** How an activity with a stacking game is configured: what the floors of a day are worth, and the lines of the rules. */
export type TowerConfig = readonly [
  milestones: readonly (readonly [id: number, mark: number, rewards: readonly Thing[]])[],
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
    [1, 3, [[1, 2, 5000]]],
    [2, 6, [[3, 30000002, 10]]],
    [3, 10, [[1, 1, 50]]],
    [4, 15, [[3, 30000001, 2]]],
    [5, 20, [[1, 1, 100]]],
    [6, 30, [[3, 30000005, 1]]],
  ],
  [[['点击屏幕，放下摆动的楼层'], ['楼层落偏或落空，游戏结束'], ['层数越高，奖励越丰厚，每日重新计算']]],
];
