import type { IntervalConfig } from './intervals';

// What the world offers and the preview shows.

// biome-ignore format: a row each
const withTools = (icon: string, names: readonly string[]): IntervalConfig => [
  0,
  [
    [1, 3600, 0, 0, `${icon}_1`, 2, names[0]!, '人人都有'],
    [2, 2700, 1, 0, `${icon}_2`, 3, names[1]!, '消耗元宝激活'],
    [3, 1800, 2, 0, `${icon}_3`, 6, names[2]!, '消耗元宝激活'],
    [4, 900, 0, 98, `${icon}_4`, 7, names[3]!, '累计充值激活'],
  ],
  [[1, [[1, 1, 200]]], [2, [[1, 1, 600]]]],
];

export const axes = withTools('axe', ['石斧', '铁斧', '玄铁斧', '开天斧']);
export const lanterns = withTools('lantern', ['素纸灯', '彩绘灯', '琉璃灯', '长明灯']);
export const kettles = withTools('cauldron', ['陶釜', '铜釜', '玉鼎', '丹炉']);
