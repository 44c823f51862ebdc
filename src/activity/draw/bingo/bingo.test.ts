/*
 * Plays the bingo window against the game's server with a clock moved by hand, and compares what
 * is on screen with what client and server hold. `begin` enters the game, opens the window and
 * returns helpers that read the current state each time. A usual round is `draw`, which taps and
 * lets the effects pass, then `seen`, which closes the popup so that the window goes on. Some
 * tests skip the window and check the pure functions with the sample config.
 */
import { expect, test } from 'vitest';
import { Bag } from '../../../../world/game/bag/bag';
import { line } from '../../../../world/game/server/testing';
import { BagModule } from '../../../bag/BagModule';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { activityDotKey } from '../../../data/RedDotKey';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { enterGame } from '../../../testing';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActModule } from '../../ActModule';
import { drawItem } from '../drawItem';
import { ActCultivateDrawView } from './ActCultivateDrawView';
import { cellsOf, linesOf } from './bingoBoard';
import { type BingoData, progressOf } from './bingoDraw';
import type { CultivateGridCell } from './CultivateGridCell';
import type { CultivateProgressRewardItem } from './CultivateProgressRewardItem';
import { sampleBingo } from './sampleBingo';

const [, ITEM] = drawItem;

function begin(actId: number = EATYE.Act356) {
  const player = enterGame();
  const view = openView(ActCultivateDrawView, { actId });
  const data = () => ActModule.Ins.getData<BingoData>(actId)!;
  const board = view.c('cells', LayoutListView<CultivateGridCell>);
  const codes = [ITEM, 30000001, 30000002, 30000007, 30000008, 30000022, 34200004];
  // Client and server hold the same number of each of these things, so nothing was lost or counted
  // twice on the way.
  const isAgreed = () => codes.every(code => BagModule.Ins.itemCount(code) === player.get(Bag).count(code));
  const shown = () => UIMgr.Ins.getView(RewardPopup)?.args.rewards.length;
  const draw = (name: 'onceBtn' | 'tenBtn') => {
    tap(view.g(name));
    clock.advance(4);
  };
  // Closing the popup is what lets the window go on; the seconds are for what follows, such as a
  // run along a line.
  const seen = (seconds = 0.5) => {
    UIMgr.Ins.close(RewardPopup);
    clock.advance(seconds);
  };
  // One of the two is active when the window takes input again: the draw button, or the reset
  // button on a full board.
  const isReady = () => view.g('onceBtn').active || view.g('resetBtn').active;
  return { player, view, data, board, isAgreed, shown, draw, seen, isReady };
}

test('cells shine, then somebody runs along the lines that are complete, and a full board begins anew', () => {
  const { view, data, board, isAgreed, shown, draw, seen, isReady } = begin();
  draw('onceBtn');
  expect([shown(), isReady()]).toEqual([1, false]);
  seen();
  expect([shown(), isReady(), data().litCells!.length]).toEqual([undefined, true, 1]);

  draw('tenBtn');
  expect([shown(), data().doneLines!.length]).toEqual([10, 0]);
  seen(2);
  expect(isReady()).toBe(true);

  draw('tenBtn');
  const lines = data().doneLines!;
  expect([shown(), lines.length > 1]).toEqual([10, true]);
  // Line numbers start at 1, hence the -1. The path starts at the edge cell where the creature
  // waits.
  const [start = 0] = linesOf(4)[lines[0]! - 1]!.path;
  const waits = () => board.itemComponentAt(start)!.creature.node.active;
  // The data already holds the complete lines, but the creature stays until the first popup is
  // closed.
  expect(waits()).toBe(true);
  seen(0.5);
  // A path over 4 inner cells has 6 cells, so a run takes 5 * 0.2 = 1 second. After 0.5 the
  // runners have left but not arrived; after 1.5 they have, and the rewards of the lines are
  // shown.
  expect([waits(), shown()]).toEqual([false, undefined]);
  clock.advance(1);
  expect(shown()).toBe(lines.length);
  seen(2);
  expect([isReady(), isAgreed()]).toEqual([true, true]);

  // Each pass closes up to two popups: the draw's own and, if a line was completed, that of the
  // lines.
  for (let i = 0; i < 3 && !view.g('resetBtn').active; i++) {
    draw('onceBtn');
    seen(3);
    seen(3);
  }
  // Four columns, four rows and two diagonals.
  expect(data().doneLines!.length).toBe(10);
  tap(view.g('resetBtn'));
  clock.advance(1);
  expect([data().litCells, view.g('onceBtn').active]).toEqual([[], true]);
});

test('who closes the window in the middle sees all that is left at once, and finds the buttons ready', () => {
  const { view, isAgreed, shown, draw, seen, isReady } = begin(2356);
  draw('tenBtn');
  seen();
  tap(view.g('tenBtn'));
  clock.advance(0.5);
  view.close();
  clock.advance(1);
  // At least ten, because rewards of completed lines may come on top.
  expect([shown()! >= 10, isAgreed()]).toEqual([true, true]);
  seen(5);
  expect(shown()).toBe(undefined);
  openView(ActCultivateDrawView, { actId: 2356 });
  expect(isReady()).toBe(true);
});

test('where somebody was running when the window closed, the cells show again what lies in them', () => {
  // The look of 3356 is the one with a `landing` effect, and so the one whose runners cover cells.
  const { view, board, draw, seen, data } = begin(3356);
  for (let i = 0; i < 5 && !data().doneLines?.length; i++) {
    draw('tenBtn');
    // A runner covers a cell as it sets off towards it, every 0.2 seconds, so 0.7 seconds falls in
    // the middle of a run.
    seen(0.7);
  }
  const covered = () => board.items.filter((_, i) => !board.itemComponentAt(i)!.picture.node.active).length;
  expect(covered()).toBeGreaterThan(0);
  view.close();
  clock.advance(1);
  openView(ActCultivateDrawView, { actId: 3356 });
  clock.advance(1);
  expect(covered()).toBe(0);
});

test('a refused draw leaves the buttons ready', () => {
  const { player, view, shown, draw, data } = begin();
  line.delay = 0.5;
  // Taken on the server only, and with the line delayed the client still believes that it can pay
  // for ten. What remains is enough for the single draw below.
  player.get(Bag).take(ITEM, 495); // the client hears of it later
  draw('tenBtn');
  line.delay = 0;
  expect(shown()).toBe(undefined);
  tap(view.g('onceBtn'));
  clock.advance(3);
  expect([shown(), data().drawTotal]).toEqual([1, 1]);
});

test('when the next answer comes in the middle of a draw, both are seen', () => {
  const { view, shown, seen, isAgreed, isReady } = begin();
  line.delay = 0.5;
  tap(view.g('tenBtn'));
  view.redraw(); // after a reconnection, say
  clock.advance(0.3);
  // Tapped 0.3 seconds after the first, less than the delay of 0.5, so the first draw is still
  // unanswered.
  tap(view.g('onceBtn'));
  clock.advance(0.6);
  expect(shown()).toBe(10);
  seen(2);
  // The second result waited behind the first popup instead of replacing it.
  expect(shown()).toBe(1);
  seen();
  expect([isReady(), isAgreed()]).toEqual([true, true]);
});

test('rewards for draws are claimed together, and the last one begins a new round', () => {
  const { view, data, draw, seen, isAgreed } = begin();
  for (let i = 0; i < 2; i++) {
    draw('tenBtn');
    seen(3);
    seen(3);
  }
  expect(RedDotMgr.Ins.hasDot(activityDotKey(EATYE.Act356))).toBe(true);
  // One tap on the first goal claims for all 20 draws, so `claimTotal` becomes 20 and not 10.
  tap(view.c('goals', LayoutListView<CultivateProgressRewardItem>).itemComponentAt(0)!.icon.node);
  clock.advance(1);
  seen();
  expect([data().claimTotal, view.c('progressNum', GameLabel).string, isAgreed()]).toEqual([20, '20/60', true]);

  const goals = (drawTotal: number, claimTotal: number) => {
    const { value, goals } = progressOf(sampleBingo, { drawTotal, claimTotal });
    return [value, goals.map(({ state }) => state)];
  };
  const { CANGET, RECEIVED, UNFINISHED } = GoodsState;
  // 12 of 60 are claimed, so the goal at 10 is received; the value is 62 - 12 + 12 = 62, which
  // reaches 20, 40 and 60.
  expect(goals(62, 12)).toEqual([62, [RECEIVED, CANGET, CANGET, CANGET]]);
  // 62 % 60 leaves 2 claimed in the new round, and the value is 62 - 62 + 2 = 2, below every goal.
  expect(goals(62, 62)).toEqual([2, [UNFINISHED, UNFINISHED, UNFINISHED, UNFINISHED]]);
});

test('a complete line leads through its cells from one end to the other', () => {
  const cells = cellsOf(sampleBingo, { litCells: [4, 7, 10, 13], doneLines: [10] });
  const done = cells.flatMap(({ isDone }, i) => (isDone ? i : []));
  const joined = cells.flatMap(({ ways }, i) => (ways.length ? i : []));
  expect([done, joined]).toEqual([[5, 10, 15, 20, 25, 30], [15, 20, 25]]); // biome-ignore format: cells
});
