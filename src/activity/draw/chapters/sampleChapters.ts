import { drawItem } from '../drawItem';
import { type ChapterConfig, type ChapterData, type ChapterGoods, LuckyEffectKind } from './chapters';

const [kind, code] = drawItem;

export const sampleChapters: ChapterConfig = [
  0,
  0,
  [
    [1, 5, [[kind, code, 1]]],
    [6, 10, [[kind, code, 2]]],
  ],
  0,
  [
    [1, 0, 0, 3, 0, LuckyEffectKind.Double],
    [2, 0, 0, 1, 0, LuckyEffectKind.FreeItem],
    [3, 0, 0, 2, 150, LuckyEffectKind.Discount],
  ],
  0,
  0,
  [5, 5],
];

export const sampleGoods: readonly ChapterGoods[] = [
  [1, [[3, 30000001, 5]], [[1, 1, 100]], 0, 5, 800],
  [2, [[3, 30800401, 10]], [[1, 1, 85]], 1, 3],
  [3, [[kind, code, 5]], [[1, 1, 150]], 0, 2],
  [4, [[3, 30000291, 1]], [[1, 1, 300]], 1, 1],
];

/** Lucky, and not far in the first chapter. */
export const sampleChapterData: ChapterData = {
  chapter: 1,
  layer: 3,
  column: 4,
  curRow: [11, 21, 41, 12, 31, 1, 51].map((event, i) => [i + 1, event]),
  nextRow: [3, 51, 31, 11, 22, 2, 41].map((event, i) => [i + 1, event]),
  effects: [
    [LuckyEffectKind.Double, 2],
    [LuckyEffectKind.Discount, 1],
  ],
};
