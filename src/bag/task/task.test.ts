import { beforeEach, expect, test } from 'vitest';
import { Deed, did } from '../../../world/game/deeds';
import type { Player } from '../../../world/game/server/Player';
import { RedDotKey } from '../../data/RedDotKey';
import { enterGame } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { TaskBoxState, TaskKind } from './TaskEnum';
import { TaskModule } from './TaskModule';
import { TaskProxy } from './TaskProxy';

const { Daily } = TaskKind;

let player: Player;
let tasks: TaskModule;

beforeEach(() => {
  player = enterGame();
  tasks = TaskModule.Ins;
});

const find = (code: number) =>
  [...tasks.tasksByKind.values()].flatMap(list => [...list.values()]).find(task => task.code === code)!;
const hasDot = (key: RedDotKey) => RedDotMgr.Ins.hasDot(key);
/** The titles of the tips that are raised meanwhile, with their texts. */
function tipsOf(action: () => void): string[] {
  action();
  return tasks.popQueue.splice(0).map(({ info }) => `${info.title} ${info.descStr}`);
}

test('what the player does brings tasks forward; they bring points, and points open boxes', () => {
  const opened = () => tasks.boxesOf(Daily).map(({ status }) => status);
  const { NotReached, Achieve, Geted } = TaskBoxState;
  expect([find(20002).isDone, find(20001).isClaimable, hasDot(RedDotKey.TaskEntry)]).toEqual([false, true, true]);
  tasks.claim(Daily, 20001);
  expect([find(20001).claimed, tasks.pointsOf(Daily), opened()[0]]).toEqual([true, 20, Achieve]);
  TaskProxy.Ins.openBox(Daily, 20);
  expect([opened()[0], hasDot(RedDotKey.TaskDaily)]).toEqual([Geted, false]);

  expect(tipsOf(() => did(player, Deed.IncomeCollected))).toEqual(['每日任务 领取1次挂机收益']);
  expect(hasDot(RedDotKey.TaskDaily)).toBe(true);
  tasks.claim(Daily, 20002);
  tasks.claim(Daily, 20002);
  expect([tasks.pointsOf(Daily), opened()]).toEqual([40, [Geted, Achieve, NotReached, NotReached, NotReached]]);
});
