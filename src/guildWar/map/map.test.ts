import { beforeEach, expect, test } from 'vitest';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { Prefab } from '../../engine/assets/Prefab';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { instantiate } from '../../engine/instantiate';
import { findByName } from '../../engine/prefab';
import { startUI } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { GuildWarPhase, LaneName, lanes } from '../GuildWarConst';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarModuleEventType } from '../GuildWarModuleEventType';
import type { SLaneResult, SWarSide } from '../GuildWarMsg';
import { GuildWarMapAnim } from './GuildWarMapAnim';
import { warMap } from './warMapPrefab';

registerPrefabs(import.meta.glob('./*.prefab.ts', { eager: true }));

const { Lock, Battle, Account, Relax } = GuildWarPhase;
const { Win, Lose, Draw } = BattleResult;

const phases = [
  [Lock, -100, 0],
  [Battle, 0, 100],
  [Account, 100, 200],
  [Relax, 200, 300],
] as const;

/** When the battle begins. */
let start = 0;
let map: GuildWarMapAnim;
let finished = 0;
const war = () => GuildWarModule.Ins;

beforeEach(() => {
  startUI();
  start = TimeMgr.Ins.serverTime() + 10;
  war().setSelf({ guild: { id: 7 } } as SWarSide);
  const sInfos = phases.map(([status, from, to]) => ({ status, startDt: start + from, endDt: start + to }));
  war().setRounds([{ round: 1, sInfos }]);
  const node = instantiate(new Prefab(warMap('map')));
  engine.root.addChild(node);
  map = new GuildWarMapAnim();
  map.init(node);
  finished = 0;
  war().on(GuildWarModuleEventType.RoundFinished, () => finished++, map);
});

/** The last fight of a lane ends so many seconds after the battle's beginning. */
const tellLanes = (...told: [result: BattleResult, end: number][]) =>
  war().setLaneResults(
    told.map(
      ([battleResult, end], i) => ({ index: lanes[i], battleResult, records: [{ time: start + end }] }) as SLaneResult,
    ),
  );
const tellRound = (battleResult: BattleResult) =>
  war().setDivision([], [
    { round: 1, matches: [{ left: { guildId: 7 }, right: { guildId: 8 }, battleResult }] },
  ] as never);

/** As the window does it, second by second. */
function until(seconds: number): void {
  for (let before = war().currentPhase()!.status; TimeMgr.Ins.serverTime() < start + seconds; ) {
    clock.advance(1);
    map.update();
    const { status } = war().currentPhase()!;
    if (status !== before) war().emit(GuildWarModuleEventType.PhaseChanged, before, status);
    before = status;
  }
}

const find = (name: string) => findByName(map.root!, name)!;
const place = (name: string) => {
  const { x, y } = find(name);
  return [Math.round(x), Math.round(y)];
};
const AWAY = [9999, 9999];
const soldiersOf = (lane: string) => [place(`model_${lane}_l`), place(`model_${lane}_r`)];
const soldiers = () => lanes.map(lane => soldiersOf(LaneName[lane]));
/** What lies in ruins. */
const ruins = () =>
  find('towers')
    .children.filter(node => node.getComponent(GameSprite)!.source.endsWith('_broken'))
    .map(({ name }) => name);

const none = [AWAY, AWAY];
const LOST_L = [-500, -450];
const LOST_R = [500, 450];
const meeting = {
  Mid: [
    [-50, -35],
    [35, 15],
  ],
  Bot: [
    [230, -275],
    [290, -255],
  ],
};
/** Of a lane that the guild on the left has won, and of one that it has lost. */
const ends = {
  won: [[109, 246], LOST_R],
  lost: [LOST_L, [-206, -169]],
};

test('soldiers walk to the bridges and fight, until towers fall and at last a castle', () => {
  map.showRoot();
  until(1);
  expect([soldiers(), UIMgr.Ins.isShown('RoundBannerView')]).toEqual([[none, none, none], true]);
  tellLanes([Win, 20], [Lose, 30], [Draw, 40]);
  tellRound(Lose);
  until(10);
  expect([soldiersOf('Mid'), UIMgr.Ins.isShown('RoundBannerView')]).toEqual([meeting.Mid, false]);
  until(35);
  expect([soldiers(), ruins(), finished]).toEqual([
    [ends.won, ends.lost, meeting.Bot],
    ['tower_Top_r', 'tower_Mid_l'],
    0,
  ]);
  until(60);
  expect([soldiersOf('Bot'), ruins(), finished]).toEqual([
    [LOST_L, LOST_R],
    ['castle_l', 'tower_Top_r', 'tower_Mid_l'],
    1,
  ]);
  until(103);
  expect([soldiers(), ruins(), finished]).toEqual([[none, none, none], [], 1]);
});

test('who comes in the middle of the battle sees at once how it stands, also when the server is slow to tell', () => {
  tellRound(Win);
  map.showRoot();
  until(-5);
  map.hide();
  clock.advance(30);
  map.showRoot();
  until(26);
  expect([soldiers(), ruins()]).toEqual([[none, none, none], []]);
  tellLanes([Win, 20], [Lose, 90]);
  until(27);
  expect([soldiers(), ruins()]).toEqual([[ends.won, meeting.Mid, none], ['tower_Top_r']]);
  map.hide();
  clock.advance(20);
  tellLanes([Win, 20], [Lose, 40], [Win, 45]);
  map.showRoot();
  expect([soldiers()[1], ruins(), finished]).toEqual([
    ends.lost,
    ['castle_r', 'tower_Top_r', 'tower_Mid_l', 'tower_Bot_r'],
    1,
  ]);
});

test('after the battle the lanes show how they ended, as soon as that is known', () => {
  clock.advance(120);
  map.showRoot();
  until(111);
  expect([soldiers(), ruins()]).toEqual([[none, none, none], []]);
  tellLanes([Win, 20], [Lose, 30], [Draw, 40]);
  until(112);
  expect([soldiers()[0], soldiers()[1], ruins()]).toEqual([ends.won, ends.lost, ['tower_Top_r', 'tower_Mid_l']]);
});

test('a castle falls only when the server has told who won, and nobody sees it fall twice', () => {
  UserCacheMgr.Ins.login(1); // or the device would keep nothing
  map.showRoot();
  until(1);
  tellLanes([Win, 2], [Win, 2], [Win, 2]);
  until(20);
  expect([ruins().includes('castle_r'), finished]).toEqual([false, 0]);
  tellRound(Win);
  until(21);
  expect([ruins().includes('castle_r'), finished]).toEqual([true, 1]);
  map.hide();
  map.showRoot();
  until(30);
  expect([ruins().includes('castle_r'), finished]).toEqual([true, 1]);
});

test.each([
  ['before they set out', 2],
  ['on their way', 5],
  ['as they are thrown off', 30],
])('soldiers whose battle ends %s do not come back', (_, seconds) => {
  map.showRoot();
  until(1);
  tellLanes([Win, 30], [Lose, 30], [Draw, 30]);
  until(seconds);
  war().emit(GuildWarModuleEventType.PhaseChanged, Battle, Account);
  clock.advance(10);
  expect([soldiers(), ruins(), find('model_Bot_l').angle]).toEqual([[none, none, none], [], 0]);
});
