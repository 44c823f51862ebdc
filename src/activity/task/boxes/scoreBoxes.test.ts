import { expect, test, vi } from 'vitest';
import { Deed, did } from '../../../../world/game/deeds';
import { line } from '../../../../world/game/server/testing';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { activityDotKey } from '../../../data/RedDotKey';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { enterGame, ingotsOf } from '../../../testing';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { ScoreBoxItem } from '../../../ui/common/text/cells/ScoreBoxItem';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { openActPage } from '../../hall/testing';
import { tapAndTake } from '../../testing';
import { chainRows } from '../taskRows';
import type { ActScoreBoxTaskView } from './ActScoreBoxTaskView';

const { Act373 } = EATYE;

test('what the player does brings points, each note tells its own, and the points open a box once', () => {
  const shown = vi.fn();
  vi.stubGlobal('$ta', ({ num }: { num: number }) => shown(num));
  const player = enterGame();
  const view = openActPage<ActScoreBoxTaskView>(Act373);
  const { list, track } = view;
  const hasDot = () => RedDotMgr.Ins.hasDot(activityDotKey(Act373));
  const row = (i: number) => list.getCellComponent(i)!;
  const boxes = () => track.node.getComponentsInChildren(ScoreBoxItem).map(({ data }) => data!.status);
  expect([hasDot(), boxes()[0]]).toEqual([false, GoodsState.UNFINISHED]);

  did(player, Deed.ItemUsed, 25);
  did(player, Deed.HeroSummoned, 1);
  clock.advance(1);
  expect([hasDot(), row(0).data.title, row(0).progressLb.string]).toEqual([true, '使用道具5个', '25/5']);
  line.delay = 0.5;
  tap(row(0).btn.node);
  clock.advance(0.1);
  tap(row(1).btn.node);
  clock.advance(2);
  tap(row(0).btn.node); // the next one of the first chain
  clock.advance(2);
  expect([shown.mock.calls, view.c('myGrade', GameLabel).string]).toEqual([[[20], [20], [30]], '70']);

  const before = ingotsOf(player);
  const [first] = track.node.getComponentsInChildren(ScoreBoxItem);
  for (let i = 0; i < 2; i++) {
    tapAndTake(first!.clickNode!, 2);
  }
  expect([ingotsOf(player) - before, boxes().slice(0, 3)]).toEqual([
    20,
    [GoodsState.RECEIVED, GoodsState.CANGET, GoodsState.UNFINISHED],
  ]);
});

test('a chain shows its first task that is not claimed, and at its end the last one', () => {
  const tasks = [1, 2, 3, 4].map(id => ({ id, chain: id % 2, goal: 10 * id }));
  const shown = (...records: [code: number, key: number, received: boolean][]) =>
    chainRows(
      tasks,
      records.map(([code, key, received]) => ({ code, key, received })),
    ).map(({ id, key, status }) => [id, key, GoodsState[status]]);
  expect(shown()).toEqual([
    [1, 0, 'UNFINISHED'],
    [2, 0, 'UNFINISHED'],
  ]);
  expect(shown([1, 35, true], [3, 35, true], [2, 25, true], [4, 45, false])).toEqual([
    [4, 45, 'CANGET'],
    [3, 35, 'RECEIVED'],
  ]);
});
