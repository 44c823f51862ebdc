import { innerCell, linesOf } from '../../../src/activity/draw/bingo/bingoBoard';
import {
  type BingoAction,
  type BingoConfig,
  type BingoData,
  BingoStep,
  progressOf,
} from '../../../src/activity/draw/bingo/bingoDraw';
import { sampleBingo } from '../../../src/activity/draw/bingo/sampleBingo';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

const [size, , , goals, lineRewards, , cost, tenCost] = sampleBingo;
const CELLS = size * size;
const finds: readonly Thing[] = [
  [1, 2, 2000],
  [3, 30000002, 1],
  [3, 30000007, 2],
];

class Board implements BingoData {
  litCells: number[] = [];
  doneLines: number[] = [];
  drawTotal = 0;
  claimTotal = 0;
}

/** By activity. */
class Boards {
  readonly boards = new Map<number, Board>();
}

function boardOf(player: Player, id: number): Board {
  const { boards } = inPeriod(player, Boards);
  const board = boards.get(id) ?? new Board();
  boards.set(id, board);
  return board;
}

/** Each cell comes within 23 draws, some of them twice. */
const cellAt = (draw: number) => Math.floor((((draw * 7) % 23) * CELLS) / 23) + 1;

function draw(player: Player, board: Board, count: number) {
  const isFull = board.litCells.length === CELLS;
  const paid = isFull ? undefined : charge(player, count === 10 ? tenCost : cost);
  if (!paid) return undefined;
  const hits = Array.from({ length: count }, () => cellAt(board.drawTotal++));
  board.litCells = [...new Set([...board.litCells, ...hits])];
  const shines = new Set(board.litCells.map(no => innerCell(size, no)));
  const isNew = ({ id, path }: { id: number; path: readonly number[] }) =>
    !board.doneLines.includes(id) && path.slice(1, -1).every(cell => shines.has(cell));
  const lines = linesOf(size)
    .filter(isNew)
    .map(({ id }) => id);
  board.doneLines = [...board.doneLines, ...lines];
  const things = [...hits.map(no => finds[no % finds.length]!), ...lines.flatMap(id => lineRewards[id - 1]!)];
  return { cost: paid, reward: give(player, things), info: { arr3: hits, arr2: lines } };
}

function claim(player: Player, board: Board) {
  const due = progressOf(sampleBingo, board).goals.flatMap(({ state }, i) =>
    state === GoodsState.CANGET ? goals[i]![1] : [],
  );
  if (!due.length) return undefined;
  board.claimTotal = board.drawTotal;
  return { reward: give(player, due) };
}

for (const id of [EATYE.Act356, 1356, 2356, 3356]) {
  offer<BingoConfig, BingoData, BingoAction>(id, {
    config: sampleBingo,
    baseId: id === EATYE.Act356 ? undefined : EATYE.Act356,
    dataOf: player => boardOf(player, id),
    act(player, action) {
      const board = boardOf(player, id);
      if (action.id === BingoStep.Draw) return draw(player, board, action.count);
      if (action.id === BingoStep.Claim) return claim(player, board);
      if (board.litCells.length < CELLS) return undefined;
      Object.assign(board, { litCells: [], doneLines: [] });
      return {};
    },
  });
}
