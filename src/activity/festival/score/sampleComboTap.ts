import type { ComboTapConfig } from './comboTap';

/** What the world offers and the preview shows. */
export const sampleComboTap: ComboTapConfig = [
  0,
  0,
  0,
  [
    0,
    [1, 5, 10],
    [
      [1, 2, 3, 2, 3, 3],
      [2, 2, 3, 1, 2, 4],
      [3, 1, 3, 1, 3, 3],
    ],
    [
      ['1.音符进入光圈时，点击图案相同的按钮'],
      ['2.越靠近中心得分越高，点错只得1分'],
      ['3.全部音符结束后，按得分发放奖励'],
    ],
  ],
];
