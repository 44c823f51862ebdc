import { beforeEach, expect, test, vi } from 'vitest';
import { activity } from '../../../world/game/activity/activity';
import { toast } from '../../core/open/toast';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EATYE } from '../../data/EATYE';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch, SwitchKey } from '../../data/SwitchKey';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import type { Node } from '../../engine/Node';
import { RewardParser } from '../../net/entity/RewardParser';
import type { HostCommand } from '../../platform/CmdType';
import { platformPort } from '../../platform/platformPort';
import { SDKMgr } from '../../platform/SDKMgr';
import { enterGame, nextDay } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { ActModule } from '../ActModule';
import { putRewardAway } from '../testing';
import { CommunitySignTaskView } from './CommunitySignTaskView';
import { CommunityTaskView } from './CommunityTaskView';
import { DesktopRewardPopup } from './DesktopRewardPopup';
import { GameCircleView } from './GameCircleView';
import type { HostTaskPanel } from './HostTaskPanel';
import { LiveTaskView } from './LiveTaskView';
import { liveRows } from './liveRows';
import { SidebarRewardView } from './SidebarRewardView';
import { SignInRewardView } from './SignInRewardView';

let asked: HostCommand[];
let texts: string[];

beforeEach(() => {
  [asked, texts] = [[], []];
  vi.spyOn(toast, 'show').mockImplementation(text => void texts.push(text));
  const switches = { [SwitchKey[Switch.CommunityWelfareEntry]]: 1, [SwitchKey[Switch.CommunitySignInTab]]: 1 };
  platformPort.config = () => ({ platformId: 0, channel: 'site', switches });
  vi.spyOn(SDKMgr.Ins.sdk, 'cmd').mockImplementation(command => void asked.push(command));
  enterGame();
  UserCacheMgr.Ins.login(1);
});

const click = (node: Node) => {
  tap(node);
  clock.advance(1);
};

/** What the player taps to claim something that is due. */
const claims: [string, () => [HostTaskPanel, Node]][] = [
  [
    'a day in the community',
    () => {
      const view = openView(SignInRewardView);
      return [view, view.days.node.children[1]!];
    },
  ],
  [
    'a task of the community',
    () => {
      const view = openView(CommunityTaskView);
      return [view, view.list.getCellComponent(1)!.btn.node];
    },
  ],
  [
    'following the circle',
    () => {
      const view = openView(GameCircleView);
      return [view, view.goBtn.node];
    },
  ],
  [
    'a live stream',
    () => {
      const view = openView(LiveTaskView);
      return [view, view.list.getCellComponent(0)!.btn.node];
    },
  ],
];

test.each(
  claims.flatMap(([what, open]) => [
    { what, open, isHidden: false },
    { what, open, isHidden: true },
  ]),
)('the reward for $what is credited once, also when its page is hidden meanwhile ($isHidden)', ({ open, isHidden }) => {
  openView(CommunitySignTaskView); // another page that hears of the same activity
  const credited = vi.spyOn(RewardParser.Ins, 'apply').mockReturnValue();
  const [view, button] = open();
  const handlers = activity.handlers as Record<'action', (...args: unknown[]) => object>;
  const { action } = handlers;
  vi.spyOn(handlers, 'action').mockImplementationOnce((...args) => {
    if (isHidden) view.hide();
    return action(...args);
  });
  click(button);
  expect(credited.mock.calls).toEqual([[expect.anything(), undefined]]);
});

test('what the host tells brings the player on, and a day counts once', () => {
  const view = openView(CommunitySignTaskView);
  const enter = () => {
    platformPort.reportTaskProgress([[1109, 1], [1110, 2]]); // biome-ignore format: pairs
    return view.dayCount.string;
  };
  expect([view.dayCount.string, enter(), enter()]).toEqual(['当前累计签到2天', '当前累计签到3天', '当前累计签到3天']);
  view.tabBar.select(1);
  clock.advance(0.1);
  expect(view.list.items.map(({ id, status }) => [id, status])).toEqual([[12, 6], [13, 1], [14, 6], [15, 1], [16, 6]]); // biome-ignore format: pairs
  nextDay();
  expect(enter()).toBe('当前累计签到4天');
});

test('pages ask the host how far the player is when they open, and when the player comes back', () => {
  openView(CommunityTaskView);
  const status = () => asked.filter(({ subType }) => subType === 'status').length;
  expect(status()).toBe(1);
  engine.setHidden(true);
  engine.setHidden(false);
  expect(status()).toBe(2);
});

test('the side bar is opened from the game, and claimed after coming back by it', () => {
  const { goBtn } = openView(SidebarRewardView);
  click(goBtn.node);
  expect([goBtn.string, asked.at(-1)]).toEqual(['去侧边栏', { kind: 'OpenSidebar' }]);
  platformPort.reportTaskProgress([[1127, 1]]);
  const before = goBtn.string;
  click(goBtn.node);
  putRewardAway();
  click(goBtn.node);
  expect([before, goBtn.string, texts]).toEqual(['领取', '已领取', ['已领取']]);
});

test('the game has to be on the desktop and among the programs, and the desktop counts for a day', () => {
  const view = openView(DesktopRewardPopup);
  const look = () => [
    view.desktopBtn.string,
    view.programBtn.string,
    view.list.items.some(({ claimable }) => claimable),
  ];
  const reopen = () => {
    UIMgr.Ins.close(DesktopRewardPopup);
    clock.advance(1);
    openView(DesktopRewardPopup);
    return look();
  };
  click(view.desktopBtn.node);
  tap(view.desktopBtn.node);
  expect([look(), texts]).toEqual([['添加桌面', '添加小程序', false], []]);
  clock.advance(1.5);
  ActModule.Ins.setData(EATYE.Act335, { tasks: [] }); // nothing of it has reached the server
  click(view.desktopBtn.node);
  expect([look(), texts]).toEqual([
    ['已添加桌面', '添加小程序', false],
    ['添加成功', '已添加'],
  ]);
  click(view.programBtn.node);
  expect(asked.at(-1)).toEqual({ kind: 'AddDesktop' });
  platformPort.reportTaskProgress([[1100, 1]]);
  expect(look()).toEqual(['已添加桌面', '已添加小程序', true]);
  UserCacheMgr.Ins.setDayText('tomorrow');
  expect(reopen()).toEqual(['添加桌面', '已添加小程序', false]);
  click(view.desktopBtn.node);
  clock.advance(2);
  expect(reopen()).toEqual(['已添加桌面', '已添加小程序', true]);
  click(view.list.node.children[0]!);
  UIMgr.Ins.close('RewardPopup');
  UserCacheMgr.Ins.setDayText('the day after');
  expect(reopen()).toEqual(['已添加桌面', '已添加小程序', false]);
});

test('tasks of streams are listed in their time, with what can be claimed first', () => {
  const now = TimeMgr.Ins.serverTime();
  const task = (code: number, window: object) => [code, 9, [code], [], window];
  const rows = [task(1, [0, 0]), task(5, {}), task(2, [now - 9, now + 9]), task(3, [now + 9]), task(4, [0, now - 9])];
  ActModule.Ins.setInfo(EATYE.Act339, { content: JSON.stringify([rows]) });
  ActModule.Ins.setData(EATYE.Act339, { tasks: [
    { code: 1, taskType: 9, key: 3, received: true },
    { code: 2, taskType: 9, key: 3 },
    { code: 5, taskType: 8, key: 9 },
  ] }); // biome-ignore format: a row each
  expect(liveRows().map(({ id, status }) => [id, status])).toEqual([[2, 1], [5, 6], [1, 8]]); // biome-ignore format: pairs
});

test('the dots of the community follow its activity', () => {
  const { CommunityWelfare, CommunityTaskSpecial } = RedDotKey;
  const dots = () => [CommunityWelfare, CommunityTaskSpecial].map(key => RedDotMgr.Ins.hasDot(key));
  const data = (received: boolean) => ({ tasks: [1, 2, 3, 4, 5, 6, 7].map(code => ({ code, taskType: 1109, key: 2, dt: 5, received })) }); // biome-ignore format: short
  ActModule.Ins.setData(EATYE.Act335, data(true));
  expect(dots()).toEqual([false, false]);
  ActModule.Ins.setData(EATYE.Act335, data(false));
  expect(dots()).toEqual([true, true]);
});
