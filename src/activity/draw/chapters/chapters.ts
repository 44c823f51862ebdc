import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { ChapterPieceKind } from '../../ChapterPieceKind';
import { ChapterEventTable, ChapterRewardTable } from './chapterTables';

/** What luck brings. */
export enum LuckyEffectKind {
  /** The next boxes hold twice as much. */
  Double = 1,
  /** Things to walk on with, at once. */
  FreeItem = 2,
  /** The next purchases are cheaper. */
  Discount = 3,
}

type MoveCost = readonly [firstChapter: number, lastChapter: number, cost: readonly Thing[]];
export type LuckyRow = readonly [
  id: number,
  reserved: unknown,
  reserved: unknown,
  /** How often it helps. */
  times: number,
  /** Thousandths off the price, on the row of the discount. */
  reduction: number,
  effect: LuckyEffectKind,
];

export type ChapterConfig = readonly [
  reserved: unknown,
  reserved: unknown,
  moveCosts: readonly MoveCost[],
  reserved: unknown,
  luck: readonly LuckyRow[],
  reserved: unknown,
  reserved: unknown,
  /** The chapters whose rewards are listed: the first ones, then so many more at a time. */
  shownChapters: readonly [first: number, step: number],
];

/** Something on the way. The event is a row of `ChapterEventTable`. */
export type Piece = readonly [id: number, event: number];

export type ChapterGoods = readonly [
  /** Names it for the server. */
  info: unknown,
  goods: readonly Thing[],
  price: readonly Thing[],
  bought: number,
  limit: number,
  /** Its own price in thousandths of the usual one. */
  rate?: number,
];

export interface ChapterData {
  chapter?: number;
  /** The floor on which the player stands. On the last one is the end of the chapter. */
  layer?: number;
  /** The player's place in `curRow`, from 1 on. Whoever goes straight on comes to the same place in `nextRow`. */
  column?: number;
  curRow?: readonly Piece[];
  nextRow?: readonly Piece[];
  /** `pastRow1` is the floor that the player has just left. */
  [pastRow: `pastRow${number}`]: readonly Piece[] | undefined;
  effects?: readonly (readonly [effect: LuckyEffectKind, left: number])[];
  /** Of the shop where the player stands. */
  goods?: readonly ChapterGoods[];
  /** The answer to the question where the player stands; 0 until there is one. */
  option?: number;
}

export enum ChapterStep {
  Walk = 1,
  NextChapter = 2,
  Buy = 3,
  Answer = 6,
}

export type ChapterAction =
  | { id: ChapterStep.Walk; num: number }
  | { id: ChapterStep.NextChapter }
  | { id: ChapterStep.Buy; num: number; info: string }
  | { id: ChapterStep.Answer; num: number };

// ---------------------------------------------------------------- chapters

/** How many floors the chapter has. */
export const floorsOf = (chapter: number): number =>
  Math.max(
    0,
    ...ChapterRewardTable.store
      .getValues()
      .toArray()
      .filter(({ chapterNo }) => chapterNo === chapter)
      .map(({ floorNo }) => floorNo),
  );

/** The ends of all chapters, from the first one on. */
export const chapterEnds = () =>
  ChapterEventTable.store
    .getValues()
    .toArray()
    .filter(({ kind }) => kind === ChapterPieceKind.Chapter)
    .sort((a, b) => a.chapterNo - b.chapterNo);

export const isComplete = ({ chapter = 1, layer = 0 }: ChapterData): boolean => layer >= floorsOf(chapter);

/** The next step completes the chapter. */
export const isLastFloor = ({ chapter = 1, layer = 0 }: ChapterData): boolean => layer === floorsOf(chapter) - 1;

/** There is no chapter after this one. */
export const isAtTheEnd = (data: ChapterData): boolean =>
  (data.chapter ?? 1) >= (chapterEnds().at(-1)?.chapterNo ?? 0) && isComplete(data);

/** Of one step. */
export const moveCostIn = (config: ChapterConfig | null | undefined, chapter = 1): readonly Thing[] =>
  config?.[2].find(([first, last]) => first <= chapter && chapter <= last)?.[2] ?? [];

/** The event at the player's place. */
export function eventHere({ curRow, column = 1 }: ChapterData) {
  const [, event = 0] = listOf(curRow)[column - 1] ?? [];
  return ChapterEventTable.get(event);
}

// ---------------------------------------------------------------- luck and prices

export const timesLeft = ({ effects }: ChapterData, effect: LuckyEffectKind): number =>
  listOf(effects).find(([kind]) => kind === effect)?.[1] ?? 0;

/** In thousandths of the usual price, for lucky players. */
export const luckyRate = (config: ChapterConfig): number =>
  1000 - (config[4].find(([id]) => id === LuckyEffectKind.Discount)?.[4] ?? 0);

/** In thousandths of the usual price. Luck comes before what the goods have themselves. */
export const rateOf = ([, , , , , own]: ChapterGoods, config: ChapterConfig, data: ChapterData): number =>
  timesLeft(data, LuckyEffectKind.Discount) ? luckyRate(config) : own || 1000;

/** What the goods cost now. Nobody pays parts of a coin. */
export const priceOf = (goods: ChapterGoods, config: ChapterConfig, data: ChapterData): Thing[] =>
  goods[2].map(([kind, code, num]) => [kind, code, Math.ceil((num * rateOf(goods, config, data)) / 1000)]);

// ---------------------------------------------------------------- rewards

export interface ChapterReward {
  chapter: number;
  rewards: readonly Thing[];
  isDone: boolean;
}

/** How many chapters the player has completed. */
export const chaptersDone = (data: ChapterData): number => (data.chapter ?? 1) - (isComplete(data) ? 0 : 1);

/** What the ends of the chapters bring, as far ahead as it is told. */
export function chapterRewards(config: ChapterConfig, data: ChapterData): ChapterReward[] {
  const done = chaptersDone(data);
  const [first, step] = config[7];
  const last = done < first ? first : first + (Math.floor((done - first) / step) + 1) * step;
  return chapterEnds()
    .filter(({ chapterNo }) => chapterNo <= last)
    .map(({ chapterNo: chapter, rewards = [] }) => ({ chapter, rewards, isDone: chapter <= done }));
}
