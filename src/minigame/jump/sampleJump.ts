import type { JumpActConfig } from './jumpAct';
import { JumpPlatformKind } from './jumpRules';

const { normal, mul, move } = JumpPlatformKind;

/** What the world offers and the preview shows. */
export const sampleJump: JumpActConfig = [
  [
    [0, 50, [[1, 1, 30]]],
    [0, 100, [[3, 30000002, 5]]],
    [0, 200, [[1, 1, 80]]],
    [0, 300, [[3, 30000001, 3]]],
    [0, 400, [[3, 30000005, 2]]],
    [0, 600, [[1, 1, 200]]],
    [0, 800, [[3, 30000001, 10]]],
    [0, 1000, [[1, 1, 500]]],
  ],
  [
    [
      [1, normal, '', 2000],
      [2, normal, '', 2000],
      [3, normal, '', 2000],
      [5, mul, '', 2000],
      [6, move, '', 2000],
    ],
    0,
    20,
    10,
    2,
    0,
    [
      ['游戏规则：'],
      ['1.按住蓄力，松开起跳，越久跳得越远'],
      ['2.跳上下一块踏石得10分，正中圆心得20分'],
      ['3.“×2”得分翻倍，“滑”会向前滑行'],
      ['4.落空即结束，分数越高奖励越丰厚'],
    ],
    'bg_lake',
    1,
  ],
];
