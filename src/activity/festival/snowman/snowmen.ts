import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';
import type { PointLike } from '../../../engine/math';
import type { HelpEntry } from '../../../ui/common/help/helpSections';

/** What each merge of two snowmen of that level brings. */
export type SnowmanUpgrade = readonly [level: number, rewards: readonly Thing[]];

/** Two things in one: the upgrades of the field with that number, and the points for a new snowman of that level. */
export type SnowLevel = readonly [key: number, upgrades: readonly SnowmanUpgrade[], points: number];

export type Snowfield = readonly [
  level: number,
  plots: number,
  rewards: readonly Thing[],
  /** The level of the snowman that earns them. */
  target: number,
  size: readonly [rows: number, columns: number],
];

/** A list, of which these places are used. */
export interface SnowmanConfig {
  /** Of a new snowman. */
  readonly 0: readonly [price: Thing];
  readonly 1: readonly SnowLevel[];
  /** The rules, to be read. */
  readonly 7: readonly HelpEntry[];
  readonly 10: readonly Snowfield[];
  /** How many goals are listed: those of the first fields, and so many more when these are done. */
  readonly 11: readonly [first: number, step: number];
}

/** Plots count from 1, row by row. */
export type Snowman = readonly [plot: number, level: number, extra?: unknown];

export interface SnowmanData {
  cells?: readonly Snowman[];
  fieldLevel?: number;
  /** Fields whose reward was claimed. */
  claimed?: readonly number[];
  /** Of all snowmen so far. */
  bestLevel?: number;
  score?: number;
}

/** The second one goes to the first one's plot. */
export type SnowmanPair = readonly [to: number, from: number];

export enum SnowmanOp {
  Build = 1,
  Merge = 2,
  MergeAll = 3,
  Claim = 6,
}

export type SnowmanMove =
  | { id: SnowmanOp.Build; num: 0; info: readonly number[] }
  | { id: SnowmanOp.Merge; num: 0; info: SnowmanPair }
  | { id: SnowmanOp.MergeAll; num: 0; info: readonly SnowmanPair[] }
  /** `num` is the field's level. */
  | { id: SnowmanOp.Claim; num: number; info: readonly [] };

export const fieldIn = (config?: SnowmanConfig | null, data?: SnowmanData): Snowfield | undefined =>
  listOf(config?.[10]).find(([level]) => level === data?.fieldLevel);

export const levelIn = (config?: SnowmanConfig | null, key = 0): SnowLevel | undefined =>
  listOf(config?.[1]).find(([own]) => own === key);

export const levelOn = (data: SnowmanData, plot: number): number =>
  listOf(data.cells).find(([own]) => own === plot)?.[1] ?? 0;

export function emptyPlots([, , , , [rows, columns]]: Snowfield, data: SnowmanData): number[] {
  const plots = Array.from({ length: rows * columns }, (_, i) => i + 1);
  return plots.filter(plot => !levelOn(data, plot));
}

// ---------------------------------------------------------------- goals

export function goalState([level, , , target]: Snowfield, { claimed, bestLevel = 0 }: SnowmanData): GoodsState {
  if (listOf(claimed).includes(level)) return GoodsState.RECEIVED;
  return bestLevel >= target ? GoodsState.CANGET : GoodsState.UNFINISHED;
}

/** Where the snowman stands that earns the field's reward, until that is claimed; else 0. */
export function goalPlot(field: Snowfield, data: SnowmanData): number {
  const [level, , , target] = field;
  if (listOf(data.claimed).includes(level)) return 0;
  return listOf(data.cells).find(([, own]) => own === target)?.[0] ?? 0;
}

/** The fields whose goals are listed: what can be claimed first, and what was claimed last. */
export function listedFields(config: SnowmanConfig, data: SnowmanData): Snowfield[] {
  const [first, step] = config[11];
  const { fieldLevel = 1 } = data;
  const limit = fieldLevel < first ? first : first + step * (Math.floor((fieldLevel - first) / step) + 1);
  return listOf(config[10])
    .filter(([level]) => level <= limit)
    .sort((a, b) => goalState(a, data) - goalState(b, data) || a[0] - b[0]);
}

// ---------------------------------------------------------------- what is done by itself

/** Snowmen that are built at once, so that one sees them grow. */
const BATCH = 5;

const build = (info: readonly number[]): SnowmanMove | undefined =>
  info.length ? { id: SnowmanOp.Build, num: 0, info } : undefined;

const merge = (info: readonly SnowmanPair[]): SnowmanMove | undefined =>
  info.length ? { id: SnowmanOp.MergeAll, num: 0, info } : undefined;

/**
 * Each snowman with the farthest one of its level, or with the next one in the server's list. Those that have reached the
 * field's target stay as they are.
 */
export function pairsOf([, , , target]: Snowfield, { cells }: SnowmanData, isNear = false): SnowmanPair[] {
  const left = listOf(cells).filter(([, level]) => level > 0 && level !== target);
  if (!isNear) left.sort(([a], [b]) => a - b);
  const pairs: SnowmanPair[] = [];
  for (let one = left.shift(); one; one = left.shift()) {
    const [plot, level] = one;
    const isAlike = ([, other]: Snowman) => other === level;
    const partner = isNear ? left.findIndex(isAlike) : left.findLastIndex(isAlike);
    if (partner >= 0) pairs.push([plot, left.splice(partner, 1)[0]![0]]);
  }
  return pairs;
}

/** While the player looks on: the field is filled, then merged until there is room again. */
export function nextMove(
  field: Snowfield,
  data: SnowmanData,
  affordable: number,
  isMerging: boolean,
): SnowmanMove | undefined {
  const plots = emptyPlots(field, data);
  if (plots.length && (affordable || !isMerging)) return build(plots.slice(0, Math.min(affordable, BATCH)));
  return merge(pairsOf(field, data));
}

/** While nobody looks on: as much as possible at once. */
export const unseenMove = (field: Snowfield, data: SnowmanData, affordable: number): SnowmanMove | undefined =>
  merge(pairsOf(field, data, true)) ?? build(emptyPlots(field, data).slice(0, affordable));

// ---------------------------------------------------------------- places

/** From one plot to the next, and how large each is. */
export const PLOT_STEP = [139, 105] as const;
export const PLOT_SIZE = [135, 113] as const;
/** The upper left corner, from the middle of its place; and the middle, from that corner. */
export const PLOT_ORIGIN = { x: -PLOT_STEP[0] / 2, y: PLOT_STEP[1] / 2 } as const;
export const PLOT_MIDDLE = { x: PLOT_SIZE[0] / 2, y: -PLOT_SIZE[1] / 2 } as const;

/** At a point from the upper left corner of the field; 0 beside the plots. The heads of the first row rise above it. */
export function plotAt([rows, columns]: Snowfield[4], { x, y }: PointLike): number {
  const down = Math.abs(y);
  const [column, row] = [Math.floor(x / PLOT_STEP[0]), Math.floor(down / PLOT_STEP[1])];
  const isInside = column >= 0 && column < columns && row < rows && x - column * PLOT_STEP[0] <= PLOT_SIZE[0];
  return isInside ? row * columns + column + 1 : 0;
}
