import { ResPath } from '../../core/res/ResPath';
import { RomanNumeral } from '../../data/GameConst';
import type { TabRecord } from '../../ui/widgets/TabItem';
import { RuneModule } from './RuneModule';
import { RuneColor } from './runeTables';

// Filters of lists. The first tab lets everything pass; its place, 0, is what the others compare with.

export const ALL = '全部';

/** Colours and levels count from 1 without gaps, so a tab's place is its level. */
export const levelTabs = (): TabRecord[] => [
  { text: ALL, fontSize: 24 },
  ...RuneModule.Ins.levels.map(level => ({ text: RomanNumeral[level], fontSize: 30 })),
];

const tones: Readonly<Record<number, string>> = {
  [RuneColor.Red]: 'red',
  [RuneColor.Green]: 'green',
  [RuneColor.Blue]: 'blue',
};

/** The hollow that takes such runes. */
export const colorPicture = (color: number): string => ResPath.uiPath(`rune/socket_${tones[color] ?? 'white'}`);

export const colorTabs = (): TabRecord[] => [
  { text: ALL, fontSize: 24 },
  ...RuneModule.Ins.getKinds().map(color => ({ icon: colorPicture(color) })),
];

/** 0 lets everything pass. */
export const passes = (filter: number, value: number): boolean => filter === 0 || filter === value;
