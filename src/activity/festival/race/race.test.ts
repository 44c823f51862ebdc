import { expect, test } from 'vitest';
import { period } from '../../../../world/game/activity/activity';
import { thisRound } from '../../../../world/game/activity/Taken';
import { Bag } from '../../../../world/game/bag/bag';
import { veteran } from '../../../../world/states/veteran';
import { RankModule } from '../../../arena/rank/RankModule';
import { ModuleRegistry } from '../../../core/base/ModuleRegistry';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { RankType } from '../../../data/RankType';
import { activityDotKey } from '../../../data/RedDotKey';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { MailModule } from '../../../social/mail/MailModule';
import { enterGame, logIn, nextDay } from '../../../testing';
import { RedDotMgr } from '../../../ui/common/reddot/RedDotMgr';
import { RewardPopup } from '../../../ui/common/reward/RewardPopup';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ActModule } from '../../ActModule';
import { openActPage, pageIn } from '../../hall/testing';
import { ActExchangePopup } from '../../popups/ActExchangePopup';
import type { ActRank } from '../../popups/actRanks';
import { putRewardAway } from '../../testing';
import type { ActEnergyRaceView } from './ActEnergyRaceView';
import type { ActItemRaceView } from './ActItemRaceView';
import type { ActRoastChickenRaceView } from './ActRoastChickenRaceView';
import type { RaceRankItem } from './RaceRankItem';
import { runnersAround } from './races';
import { raceItems } from './sampleRaces';

const rank = (roleId: number, rankNo = roleId): ActRank => ({
  playerBrief: { roleId, name: `r${roleId}` },
  rankNo,
  key: 100,
});
const eight = [5, 3, 8, 1, 2, 7, 4, 6].map(id => rank(id));
const _ = undefined;

test.each([
  ['the second sees one before them', eight, 2, [_, _, 1, 3, 4, 5]],
  ['the sixth sees the nearest three before them', eight, 6, [3, 4, 5, 7, 8, _]],
  ['who has the same place is behind', [rank(1), rank(2), rank(9, 2)], 2, [_, _, 1, 9, _, _]],
  ['who has not begun sees the leaders', eight, 99, [1, 2, 3, 4, 5, 6]],
])('%s', (_name, ranks, roleId, expected) => {
  const { others } = runnersAround(ranks, roleId);
  expect(Array.from({ length: 6 }, (_, i) => others[i]?.playerBrief.roleId)).toEqual(expected);
});

const placeIn = ({ data }: RaceRankItem) => data.entry?.rankNo;

/** In the pop-up that asks how many. */
function use(tens: number): void {
  clock.advance(1);
  const exchange = UIMgr.Ins.getView(ActExchangePopup)!;
  for (let i = 0; i < tens; i++) tap(exchange.stepper.a10Btn!.node);
  tap(exchange.btn_buy.node);
  clock.advance(0.5);
}

test('a horse runs on with what it is given, and then the player sees what else it has brought', () => {
  const player = enterGame();
  const view = openActPage<ActEnergyRaceView>(EATYE.Act23);
  expect([placeIn(view.ownRow), view.rows.map(placeIn)]).toEqual([undefined, [1, 2, 3, 4, 5, 6]]);
  expect(RedDotMgr.Ins.hasDot(activityDotKey(EATYE.Act23))).toBe(true);

  tap(view.addBtn.node);
  use(1);
  const own = placeIn(view.ownRow)!;
  expect(player.get(Bag).count(raceItems[23])).toBe(39);
  expect(view.rows.map(placeIn)).toEqual([-3, -2, -1, 1, 2, 3].map(step => own + step));
  expect([view.ownRow.textNode.opacity, UIMgr.Ins.isOpen(RewardPopup)]).toEqual([0, false]);
  clock.advance(1);
  expect([view.ownRow.textNode.opacity, UIMgr.Ins.isOpen(RewardPopup)]).toEqual([255, true]);
  UIMgr.Ins.close(RewardPopup);

  nextDay();
  clock.advance(0.7);
  expect([placeIn(view.ownRow), view.ownRow.textNode.opacity]).toEqual([expect.any(Number), 255]);
  const midnight = TimeMgr.Ins.formatHMS(TimeMgr.Ins.secondsUntil([24]));
  expect(view.lb_time.string).toContain(`今日剩余 ${midnight.slice(0, 5)}`);
});

test('guests at the table change seats when the player has seen the rewards, or after a meal without any', () => {
  const player = enterGame();
  const view = openActPage<ActRoastChickenRaceView>(EATYE.Act1023);
  const seatOfPlayer = () => view.slots.findIndex(({ data }) => data?.entry?.playerBrief.roleId === player.roleId);
  tap(view.eatBtn.node);
  use(4);
  expect([view.cover.active, seatOfPlayer()]).toEqual([true, -1]);
  tap(view.cover);
  clock.advance(1);
  expect([view.cover.active, seatOfPlayer()]).toEqual([false, -1]);
  putRewardAway();
  expect(seatOfPlayer()).toBe(0);
  tap(view.rankBtn.node);
  clock.advance(1);
  expect(RankModule.Ins.getRank(RankType.RaceDistanceRank, EATYE.Act1023)?.ranks[0]).toMatchObject({ key: 41 });
  UIMgr.Ins.close('TabPopup');

  const fourth = { ...rank(player.roleId, 4), key: 999 };
  ActModule.Ins.setData(EATYE.Act1023, { ranks: [rank(1), rank(2), rank(3), fourth] });
  clock.advance(0.1);
  expect([view.cover.active, seatOfPlayer()]).toEqual([true, 0]);
  clock.advance(6);
  expect([view.cover.active, seatOfPlayer()]).toEqual([false, 3]);
});

test('the swans swim on while the player looks on, also the second time', () => {
  const player = enterGame();
  openActPage(EATYE.Act368);
  openActPage(EATYE.Act23);
  const view = openActPage<ActItemRaceView>(EATYE.Act368);
  const best = () => view.rows[0]!.data.entry!.key;
  const before = best();
  clock.advance(301);
  expect(best()).toBeGreaterThan(before);
  tap(view.tenBtn.node);
  clock.advance(2);
  expect([player.get(Bag).count(raceItems[368]), view.ownRow.itemnum.string]).toEqual([40, '250米']);
});

test('the ranking of the guilds tells what each member has added', () => {
  enterGame(veteran);
  const view = openActPage<ActEnergyRaceView>(EATYE.Act23);
  tap(view.rankBtn.node);
  clock.advance(1);
  const boards = UIMgr.Ins.getView('TabPopup')!;
  tap(boards.g('tabbar').children[1]!);
  clock.advance(1);
  tap(pageIn('TabPopup').g('selfRowCheck'));
  clock.advance(1);
  expect(UIMgr.Ins.isOpen('ActRankListPopup')).toBe(true);
});

test('when the races are over, places bring their prizes by mail, to players and to the members of guilds', () => {
  const player = enterGame(veteran);
  thisRound(player).add(EATYE.Act1023, 0, 500);
  clock.set(1000 * period().endDt);
  ModuleRegistry.Ins.signOutAll();
  logIn();
  const prizes = MailModule.Ins.getMails().filter(({ title }) => title.includes('烤鸡大赛'));
  expect(prizes.map(({ title, content }) => [title, content.includes('第1名')])).toEqual([
    ['烤鸡大赛烤鸡榜奖励', true],
    ['烤鸡大赛荣耀榜奖励', true],
  ]);
});
