import { beforeEach, expect, test, vi } from 'vitest';
import { tasks as service } from '../../../world/game/bag/tasks';
import { Deed, did } from '../../../world/game/deeds';
import type { Player } from '../../../world/game/server/Player';
import { answerNext } from '../../../world/game/server/testing';
import { ActModule } from '../../activity/ActModule';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { FeatureId } from '../../data/FeatureId';
import { ShareKind } from '../../data/ShareKind';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { Node } from '../../engine/Node';
import { RewardParser } from '../../net/entity/RewardParser';
import { SDKMgr } from '../../platform/SDKMgr';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { AchieveItem } from './AchieveItem';
import { AchievementTabView } from './AchievementTabView';
import { DailyTaskPanel } from './DailyTaskPanel';
import { TaskCondition, TaskKind, TaskTab } from './TaskEnum';
import { TaskModule } from './TaskModule';
import { TaskMsg } from './TaskMsg';
import { type TaskPopInfo, TaskPopType } from './TaskPopInfo';
import { TaskPopLayer } from './TaskPopLayer';
import { TaskPopup } from './TaskPopup';
import { TaskGoalTable } from './taskTables';

let player: Player;
let tasks: TaskModule;

beforeEach(() => {
  player = enterGame();
  tasks = TaskModule.Ins;
});

/** The rows that are seen below the node, from the top: text, progress and button. */
function rowsOf(root: Node): string[] {
  clock.advance(0.3);
  return itemsOf(root).map(({ lb_info, progress, go_btn }) => {
    return `${lb_info.string} ${progress.label!.string} ${go_btn.node.active ? go_btn.string : '-'}`;
  });
}

function itemsOf(root: Node): AchieveItem[] {
  const items = root.getComponentsInChildren(AchieveItem).filter(({ node }) => node.activeInHierarchy);
  return items.sort((a, b) => b.node.y - a.node.y);
}

const tapRow = (root: Node, text: string) =>
  tap(itemsOf(root).find(({ lb_info }) => lb_info.string === text)!.go_btn.node);

test('the player claims what is done, which goes to the end of the list, and opens the box that it earns', () => {
  const page = openView(DailyTaskPanel);
  const { root } = page;
  did(player, Deed.ItemUsed, 2);
  expect(rowsOf(root!)).toEqual([
    '登录游戏 1/1 领取',
    '领取1次挂机收益 0/1 前往',
    '在冒险中取胜10波 0/10 前往',
    '使用3个道具 2/3 前往',
    '在商店购买1件商品 0/1 前往',
  ]);
  const tip = () => page.c('tipLb', GameLabel).string;
  expect(tip()).toBe('再得20点活跃度，开启下一个宝箱');
  tapRow(root!, '登录游戏');
  expect([rowsOf(root!).at(-1), tip()]).toEqual(['登录游戏 1/1 -', '宝箱已备好，点击即可开启']);
  tap(page.g('box1'));
  clock.advance(0.5);
  expect([UIMgr.Ins.isOpen('RewardPopup'), page.g('tick1').active, tip()]).toEqual([
    true,
    true,
    '再得20点活跃度，开启下一个宝箱',
  ]);
});

test('a push that moves several tasks redraws them all', () => {
  const { root } = openView(DailyTaskPanel);
  rowsOf(root!);
  player.push(TaskMsg, 'taskP', {
    tasks: [
      { code: 20003, key: 4 },
      { code: 20004, key: 1 },
    ],
  });
  expect(rowsOf(root!).slice(2, 4)).toEqual(['在冒险中取胜10波 4/10 前往', '使用3个道具 1/3 前往']);
});

test('a row leads to where the task can be done, if the player may go there', () => {
  FunctionOpenMgr.Ins.serverClosed.set(FeatureId.BlackMarket, true);
  const popup = openView(TaskPopup);
  clock.advance(1);
  tapRow(popup.root!, '在商店购买1件商品');
  clock.advance(1);
  expect(popup.isOpen).toBe(true);
  tapRow(popup.root!, '领取1次挂机收益');
  clock.advance(1);
  expect([popup.isOpen, UIMgr.Ins.isOpen('HangupIncomePanel')]).toEqual([false, true]);
});

test('the button of a task that asks for it shares the game, and the server is told a little later', () => {
  TaskGoalTable.parse(`${'\r\n'.repeat(4)}9\t2\t${TaskCondition.Share}\t0\t1\t\t\t\t\t\t\t分享游戏`);
  tasks.setTasks([{ code: 9, key: 0, claimed: false, index: 0 }], TaskKind.Daily);
  const share = vi.spyOn(SDKMgr.Ins.sdk, 'share');
  const { root } = openView(DailyTaskPanel);
  expect(rowsOf(root!)).toEqual(['分享游戏 0/1 前往']);
  tapRow(root!, '分享游戏');
  expect(share).toHaveBeenCalledWith({ kind: ShareKind.None });
  clock.advance(4);
  expect(rowsOf(root!)).toEqual(['分享游戏 1/1 领取']);
});

test('the window opens on the tab that is named, and some hosts have no achievements', () => {
  const shown = (popup: TaskPopup) => {
    clock.advance(1);
    return [popup['tabBar'].items.length, popup['host'].getCurrent()?.name, popup.c('titleLb', GameLabel).string];
  };
  expect(shown(openView(TaskPopup, { tab: TaskTab.WeeklyTab }))).toEqual([3, 'WeeklyTaskPanel', '每周任务']);
  const switches = vi.spyOn(SDKMgr.Ins, 'getSwitch').mockReturnValue(1);
  expect(shown(openView(TaskPopup))).toEqual([2, 'DailyTaskPanel', '每日任务']);
  switches.mockRestore();
});

// ---------------------------------------------------------------- the level of achievements

/** The server says how far the player is. */
function reachLevel(level: number, exp: number, ...claimedLevels: number[]): void {
  player.push(TaskMsg, 'levelPush', { levelInfo: { level, exp, claimedLevels } });
}

test.each<[string, args: Parameters<typeof reachLevel>, points: string, tip: string, box: 'hidden' | 'grey' | 'due']>([
  ['on the way to the next level', [2, 10, 2], '30/50', '距离下一级宝箱还差20积分', 'grey'],
  ['the next level is reached', [2, 10], '30/20', '成就宝箱可以领取了', 'due'],
  ['at the top', [8, 30, 2, 3, 4, 5, 6, 7, 8], '380/350', '已达到最高成就等级', 'hidden'],
  ['at the top, where the last box still waits', [8, 30, 2, 3, 4, 5, 6, 7], '380/350', '成就宝箱可以领取了', 'due'],
])('%s', (_, args, points, tip, box) => {
  const page = openView(AchievementTabView);
  reachLevel(...args);
  const look = page.g('boxDot').active ? 'due' : 'grey';
  expect([
    page.c('pointsLb', GameLabel).string,
    page.c('tipLb', GameLabel).string,
    page.g('box').active ? look : 'hidden',
  ]).toEqual([`成就积分：${points}`, tip, box]);
});

test('the bar begins anew with each level, and says so', () => {
  const page = openView(AchievementTabView);
  reachLevel(6, 0, 2, 3, 4, 5, 6);
  expect([page.c('barValue', GameLabel).string, page.c('pointsLb', GameLabel).string]).toEqual([
    '0/70',
    '成就积分：200/270',
  ]);
});

test('rewards of levels are shown one after the other, and all at once when the player leaves the page', () => {
  const page = openView(AchievementTabView);
  const applied = vi.spyOn(RewardParser.Ins, 'apply');
  const shown = () => applied.mock.calls.splice(0).map(([reward]) => [reward].flat().length);
  const claim = () => {
    answerNext(service, 'levelClaim', { rewardInfo: { currencies: [{ kind: 1, code: 1, num: 5 }] } });
    tasks.claimLevel(2);
    clock.advance(0.5);
  };
  for (let i = 0; i < 4; i++) claim();
  expect(shown()).toEqual([1]);
  UIMgr.Ins.close('RewardPopup');
  clock.advance(0.5);
  expect(shown()).toEqual([1]);
  page.close();
  clock.advance(0.5);
  expect(shown()).toEqual([2]);
});

// ---------------------------------------------------------------- tips

/** The tips on the screen, from the top. */
function tips(): string[] {
  const { root } = UIMgr.Ins.getView(TaskPopLayer) ?? {};
  const shown = root?.children.filter(({ active }) => active) ?? [];
  return shown.sort((a, b) => b.y - a.y).map(tip => tip.getComponentsInChildren(GameLabel)[1]!.string);
}

const show = (descStr: string, more: Partial<TaskPopInfo> = {}) =>
  tasks.showPop({ descStr, popType: TaskPopType.Task, code: descStr.length, ...more });

test('the newest tip is at the top, two stay, and each goes after three seconds', () => {
  for (const text of ['a', 'bb', 'ccc']) show(text);
  clock.advance(0.8);
  expect(tips()).toEqual(['ccc', 'bb']);
  clock.advance(1.5);
  show('BB', { curValue: 1, maxValue: 2 }); // the same task again
  clock.advance(1.5);
  expect(tips()).toEqual(['BB']);
  clock.advance(2);
  expect([tips(), UIMgr.Ins.isOpen(TaskPopLayer)]).toEqual([[], false]);
});

test('a tip leads to the tab of its task, or to its activity', () => {
  const openAct = vi.spyOn(ActModule.Ins, 'openAct').mockReturnValue(undefined as never);
  const follow = () => {
    clock.advance(0.5);
    tap(UIMgr.Ins.getView(TaskPopLayer)!.root!.children.at(-1)!);
    clock.advance(1);
  };
  show('a', { jumpTarget: TaskTab.AchieveTab });
  follow();
  expect(UIMgr.Ins.getView(TaskPopup)?.args).toEqual({ tab: TaskTab.AchieveTab });
  show('b', { popType: TaskPopType.Activity, jumpTarget: 12, delay: 1000 });
  clock.advance(0.5);
  expect(tips()).toEqual(['a']);
  clock.advance(1);
  follow();
  expect([openAct.mock.calls, UIMgr.Ins.isOpen(TaskPopup)]).toEqual([[[12]], false]);
});
