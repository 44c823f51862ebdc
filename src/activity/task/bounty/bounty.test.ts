import { beforeEach, expect, test, vi } from 'vitest';
import { tellData } from '../../../../world/game/activity/activity';
import { Deed, did } from '../../../../world/game/deeds';
import { veteran } from '../../../../world/states/veteran';
import { TaskModule } from '../../../bag/task/TaskModule';
import { hearToasts } from '../../../core/open/testing';
import { UserCacheMgr } from '../../../core/storage/UserCacheMgr';
import { ServerClock } from '../../../core/time/ServerClock';
import { EATYE } from '../../../data/EATYE';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import type { Node } from '../../../engine/Node';
import { enterGame, nextDay } from '../../../testing';
import { CommonTipsDialog } from '../../../ui/common/dialog/CommonTipsDialog';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActModule } from '../../ActModule';
import { openActPage } from '../../hall/testing';
import { hasDot, putRewardAway } from '../../testing';
import type { ActBountyView } from './ActBountyView';
import type { ActRoundBountyView } from './ActRoundBountyView';
import { type BountyConfig, type BountyData, bountyState, bountyStep } from './bounties';

let told: string[];
beforeEach(() => {
  ServerClock.Ins.serverOpenDt = clock.now() / 1000;
  told = hearToasts();
});

function press(node: Node): void {
  tap(node);
  clock.advance(1);
}

// ---------------------------------------------------------------- the rules

const chain: BountyConfig = [
  [[1, [[11, [100], []], [12, [300], []], [13, [200], []]]], [2, [[21, [50], []]]]], // biome-ignore format: a kind each
  0,
  [2, 3],
];
const tasks = (key: number, ...received: number[]) =>
  [11, 12, 13].map(code => ({ code, key, received: received.includes(code) }));

test.each<[string, BountyData, Partial<ReturnType<typeof bountyState>>]>([
  ['none taken on yet', { bountyId: 0, accumulated: 7 }, { key: 0, goal: 100, accumulated: 0, canClaim: false }],
  ['nothing counted yet', { bountyId: 1 }, { key: 0, goal: 100, round: 0, canClaim: false }],
  ['the lowest goal that is open', { bountyId: 1, tasks: tasks(150, 11) }, { key: 150, goal: 200, canClaim: false }],
  ['it is reached', { bountyId: 1, tasks: tasks(250, 11) }, { goal: 200, canClaim: true }],
  ['a task that nobody knows', { bountyId: 1, tasks: [{ code: 99, key: 500 }] }, { goal: 100, canClaim: false }],
  ['behind the last round', { bountyId: 1, tasks: tasks(400), round: 2 }, { goal: 100, isDone: true, canClaim: false }],
])('a bounty, %s', (_, data, expected) => {
  expect(bountyState(chain, data, 0)).toMatchObject(expected);
});

test.each([
  ['on the way', 105, 120, { curValue: 20, maxValue: 50 }],
  ['the goal is passed', 95, 105, { curValue: 50, maxValue: 50 }],
  ['nothing new', 105, 105, undefined],
  ['behind the last round', 150, 170, undefined],
])('a note of progress: %s', (_, before, accumulated, expected) => {
  const step = bountyStep(chain, { bountyId: 2, accumulated }, before);
  expect(step).toEqual(expected && { descStr: '', ...expected });
});

// ---------------------------------------------------------------- played

test('a player looks at the bounties, takes one on for good, and is paid for each round', () => {
  const showPop = vi.spyOn(TaskModule.Ins, 'showPop').mockReturnValue();
  const player = enterGame(veteran);
  const page = openActPage<ActBountyView>(EATYE.Act352);
  const shown = () => ['caption', 'amount', 'progressValue', 'rounds'].map(name => page.c(name, GameLabel).string);
  expect([shown(), hasDot(352)]).toEqual([['累计唤灵', '0', '0/10', '完成轮次:0/10'], true]);
  press(page.frame.node);
  expect(UIMgr.Ins.isOpen('RewardListPopup')).toBe(true);
  UIMgr.Ins.close('RewardListPopup');
  const kind = (place: number) => page.kinds.childAt(place)!;
  press(kind(2));
  press(kind(1));
  expect(shown()).toEqual(['累计积分', '0', '0/50', '完成轮次:0/10']);
  press(page.setBtn.node);
  press(UIMgr.Ins.getView(CommonTipsDialog)!.g('confirmBtn'));
  press(kind(0));
  expect([shown()[0], page.setBtn.node.active, hasDot(352)]).toEqual(['累计积分', false, false]);

  did(player, Deed.HeroSummoned, 10); // of another bounty
  did(player, Deed.TalismanPointsGained, 60);
  clock.advance(1);
  expect([shown().slice(1), hasDot(352)]).toEqual([['60', '60/50', '完成轮次:0/10'], true]);
  expect(showPop.mock.calls).toEqual([[expect.objectContaining({ curValue: 50, maxValue: 50, title: '悬赏令' })]]);
  press(page.frame.node);
  expect(UIMgr.Ins.isOpen(RewardPopup)).toBe(true);
  putRewardAway();
  expect([shown().slice(1), hasDot(352)]).toEqual([['60', '10/50', '完成轮次:1/10'], false]);

  did(player, Deed.TalismanPointsGained, 440);
  clock.advance(1);
  for (let round = 1; round < 10; round++) {
    press(page.frame.node);
    putRewardAway();
  }
  expect([shown()[3], hasDot(352)]).toEqual(['完成轮次:10/10', false]);
  press(page.frame.node);
  expect(told).toEqual(['悬赏已全部完成']);
});

test("a new server's bounty leads to where it is earned, and pays for each goal", () => {
  const player = enterGame(veteran);
  const page = openActPage<ActRoundBountyView>(EATYE.Act405);
  expect([page.goBtn.string, hasDot(405)]).toEqual(['立即前往', true]);
  did(player, Deed.WaveWon, 12);
  clock.advance(1);
  expect([page.goBtn.string, hasDot(405)]).toEqual(['领取奖励', true]);
  press(page.goBtn.node);
  putRewardAway();
  expect([page.c('progressValue', GameLabel).string, hasDot(405)]).toEqual(['12/30', false]);
  press(page.goBtn.node);
  expect([UIMgr.Ins.isOpen('ActGroupView'), UIMgr.Ins.isOpen('HangupView')]).toEqual([false, true]);
});

// ---------------------------------------------------------------- offers

test('the bounties are offered once a day until one is taken on, that of a new server only once', () => {
  const player = enterGame(veteran, { hasOffers: true });
  UserCacheMgr.Ins.login(1);
  const popups = ['ActBountyPopup', 'ActServerOpenOfferPopup'];
  const offers = () => {
    const names: string[] = [];
    for (let i = 0; i < 20; i++) {
      for (const id of [EATYE.Act352, EATYE.Act405]) tellData(id, player);
      clock.advance(1);
      names.push(...popups.filter(name => UIMgr.Ins.isOpen(name)));
      UIMgr.Ins.closeWindows(); // others wait their turn
    }
    return names.sort();
  };
  expect(offers()).toEqual(popups);
  expect(offers()).toEqual([]);
  nextDay();
  expect(offers()).toEqual(['ActBountyPopup']);
  ActModule.Ins.doAction({ code: EATYE.Act352, jsonArgs: '{"id":1}' });
  nextDay();
  expect(offers()).toEqual([]);
});
