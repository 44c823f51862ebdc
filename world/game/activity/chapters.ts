/*
 * Runs a board walk in which a player pays to move up one floor at a time, gets the rewards of the
 * piece stepped on, and may buy goods, choose an option or go on to the next chapter. Boards are
 * not stored: rowOf works a row out from chapter and floor, so dataOf, step and answer see the
 * same pieces. What is stored is one Walk per activity id, which walkOf fetches or begins. An
 * action returns undefined to refuse, and does so before it changes the walk.
 */
import { ChapterPieceKind } from '../../../src/activity/ChapterPieceKind';
import {
  type ChapterAction,
  type ChapterConfig,
  type ChapterData,
  type ChapterGoods,
  ChapterStep,
  chapterEnds,
  floorsOf,
  LuckyEffectKind,
  moveCostIn,
  type Piece,
  priceOf,
} from '../../../src/activity/draw/chapters/chapters';
import { ChapterEventTable, ChapterRewardTable } from '../../../src/activity/draw/chapters/chapterTables';
import { sampleChapters, sampleGoods } from '../../../src/activity/draw/chapters/sampleChapters';
import { EATYE } from '../../../src/data/EATYE';
import { filled } from '../../tables/filled';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

const COLUMNS = 7;
/**
 * Columns count from 1. A chapter begins in this one, and rowOf measures its sideways shift from
 * here.
 */
const MIDDLE = 4;
/** Whoever goes straight on meets one after the other. */
const events = [1, 21, 11, 23, 31, 41, 51, 22, 2, 12, 42, 3];

interface Walk {
  chapter: number;
  /**
   * Floors climbed in this chapter. At 0 the player stands before the first floor, and rowOf gives
   * an empty row.
   */
  layer: number;
  column: number;
  luck: Map<LuckyEffectKind, number>;
  goods: ChapterGoods[];
  /**
   * The option chosen on the present piece, counted from 1, or 0 while none is chosen.
   */
  option: number;
}

/** By activity. */
class Walks {
  readonly walks = new Map<number, Walk>();
}

function walkOf(player: Player, id: number): Walk {
  for (const table of [ChapterEventTable, ChapterRewardTable]) filled<object>(table);
  const { walks } = inPeriod(player, Walks);
  const walk = walks.get(id) ?? { chapter: 1, layer: 0, column: MIDDLE, luck: new Map(), goods: [], option: 0 };
  walks.set(id, walk);
  return walk;
}

function rowOf({ chapter }: Walk, floor: number): readonly Piece[] {
  const floors = floorsOf(chapter);
  if (floor <= 0 || floor > floors) return [];
  // The last floor has a single piece, so step lets the player reach it from any column and leaves
  // the column as it was.
  if (floor === floors) return [[1, chapterEnds().find(({ chapterNo }) => chapterNo === chapter)!.id]];
  return Array.from({ length: COLUMNS }, (_, i) => {
    // One floor up moves on by 1 in the events, one column to the right by 5. Chapter 1, floor 1,
    // column 1 gives 0 - 15 + 0 = -15; adding 24 makes it 9, which is event 12. Without the
    // addition the remainder would be negative and find no event.
    const place = floor - 1 + 5 * (i + 1 - MIDDLE) + 4 * (chapter - 1);
    return [i + 1, events[(place + 2 * events.length) % events.length]!];
  });
}

function dataOf(walk: Walk): ChapterData {
  const { chapter, layer, column, luck, goods, option } = walk;
  const past = [1, 2, 3, 4].map(floors => [`pastRow${floors}`, rowOf(walk, layer - floors)]);
  return {
    ...Object.fromEntries(past),
    chapter,
    layer,
    column,
    curRow: rowOf(walk, layer),
    nextRow: rowOf(walk, layer + 1),
    effects: [...luck],
    goods,
    option,
  };
}

/**
 * Spends one use if there is one and tells whether there was. Calling it is the spending, so ask
 * only where the effect applies.
 */
function useLuck({ luck }: Walk, effect: LuckyEffectKind): boolean {
  const left = luck.get(effect) ?? 0;
  luck.set(effect, Math.max(0, left - 1));
  return left > 0;
}

const newGoods = () =>
  sampleGoods.map(([info, things, price, , limit, rate]): ChapterGoods => [info, things, price, 0, limit, rate]);

/** Straight on or to the next column; behind the last one comes the first. */
function step(player: Player, walk: Walk, id: number) {
  const row = rowOf(walk, walk.layer + 1);
  const place = row.findIndex(([piece]) => piece === id);
  const aside = Math.abs(place + 1 - walk.column);
  // From column 7 to column 1 the distance is 6, which counts as a neighbour; distances from 2 to
  // 5 are refused.
  if (place < 0 || (row.length > 1 && aside > 1 && aside < COLUMNS - 1)) return undefined;
  const cost = charge(player, moveCostIn(sampleChapters, walk.chapter));
  if (!cost) return undefined;
  const { kind, rewards = [], luckyIdx = [] } = ChapterEventTable.get(row[place]![1])!;
  walk.layer++;
  if (row.length > 1) walk.column = place + 1;
  walk.option = 0;
  walk.goods = kind === ChapterPieceKind.Shop ? newGoods() : [];
  // The number in luckyIdx counts from 1. Without one the index is -1, which finds no row and so
  // no effect.
  const [, , , times = 0, , effect] = sampleChapters[4][(luckyIdx[0] ?? 0) - 1] ?? [];
  if (effect && effect !== LuckyEffectKind.FreeItem) walk.luck.set(effect, (walk.luck.get(effect) ?? 0) + times);
  const isBox = kind === ChapterPieceKind.Box || kind === ChapterPieceKind.BigBox;
  // The box test comes first so that other pieces don't use up a doubling.
  return { cost, reward: give(player, rewards, isBox && useLuck(walk, LuckyEffectKind.Double) ? 2 : 1) };
}

function turnPage(walk: Walk) {
  const { chapter, layer } = walk;
  // Refused before the last floor, and when there is no further chapter. Luck is carried over.
  if (layer < floorsOf(chapter) || !floorsOf(chapter + 1)) return undefined;
  Object.assign(walk, { chapter: chapter + 1, layer: 0, column: MIDDLE });
  return {};
}

function buy(player: Player, walk: Walk, num: number, info: string) {
  const place = walk.goods.findIndex(([own]) => JSON.stringify(own) === info);
  const goods = walk.goods[place];
  if (!goods || goods[3] + num > goods[4]) return undefined;
  // The price is worked out while the discount is still among the effects; useLuck then takes one
  // use for the whole purchase, whatever the number.
  const cost = charge(player, priceOf(goods, sampleChapters, dataOf(walk)), num);
  if (!cost) return undefined;
  useLuck(walk, LuckyEffectKind.Discount);
  const [own, things, price, bought, limit, rate] = goods;
  walk.goods[place] = [own, things, price, bought + num, limit, rate];
  return { cost, reward: give(player, things, num) };
}

function answer(player: Player, walk: Walk, option: number) {
  const [, event = 0] = rowOf(walk, walk.layer)[walk.column - 1] ?? [];
  const rewards = ChapterEventTable.get(event)?.optionRewards?.[option - 1];
  // One answer per piece: the option stays set until step clears it.
  if (!rewards || walk.option) return undefined;
  walk.option = option;
  return { reward: give(player, rewards) };
}

for (const id of [EATYE.Act348, 1348, 2348]) {
  offer<ChapterConfig, ChapterData, ChapterAction>(id, {
    config: sampleChapters,
    baseId: id === EATYE.Act348 ? 0 : EATYE.Act348,
    dataOf: player => dataOf(walkOf(player, id)),
    act(player, action) {
      const walk = walkOf(player, id);
      if (action.id === ChapterStep.Walk) return step(player, walk, action.num);
      if (action.id === ChapterStep.Buy) return buy(player, walk, action.num, action.info);
      return action.id === ChapterStep.Answer ? answer(player, walk, action.num) : turnPage(walk);
    },
  });
}
