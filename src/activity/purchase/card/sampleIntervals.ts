import type { IntervalConfig } from './intervals';

// What the world offers and the preview shows.

// biome-ignore format: a row each
const withTools = (icons: readonly string[], names: readonly string[]): IntervalConfig => [
  0,
  [
    [1, 3600, 0, 0, icons[0]!, 2, names[0]!, '人人都有'],
    [2, 2700, 1, 0, icons[1]!, 3, names[1]!, '消耗元宝激活'],
    [3, 1800, 2, 0, icons[2]!, 6, names[2]!, '消耗元宝激活'],
    [4, 900, 0, 98, icons[3]!, 7, names[3]!, '累计充值激活'],
  ],
  [[1, [[1, 1, 200]]], [2, [[1, 1, 600]]]],
];

export const axes = withTools(
  ['stone_axe_grey', 'wood_axe_blue', 'battle_axe_purple', 'fire_axe_gold'],
  ['石斧', '铁斧', '玄铁斧', '开天斧'],
);
export const lanterns = withTools(
  ['lantern_white', 'lantern_orange', 'lantern_cyan', 'lantern_red'],
  ['素纸灯', '彩绘灯', '琉璃灯', '长明灯'],
);
export const kettles = withTools(
  ['cooking_pot_brown', 'cauldron_orange', 'cauldron_green', 'cauldron_red'],
  ['陶釜', '铜釜', '玉鼎', '丹炉'],
);
