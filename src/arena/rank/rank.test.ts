import { beforeEach, expect, test, vi } from 'vitest';
import { Adventure } from '../../../world/game/adventure/adventure';
import { PlayerRole } from '../../../world/game/player/role';
import { rankings } from '../../../world/game/rankings';
import type { Player } from '../../../world/game/server/Player';
import { answerNext } from '../../../world/game/server/testing';
import { BTN_ID } from '../../adventure/home/BTN_ID';
import type { HangupView } from '../../adventure/home/HangupView';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { RankType } from '../../data/RankType';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RankEntry } from '../../net/records/RankEntry';
import { enterGame } from '../../testing';
import type { RankAnswer } from '../../ui/common/rank/RankBoardEntry';
import { RankItem } from '../../ui/common/rank/RankItem';
import { TabPopup } from '../../ui/common/tab/TabPopup';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { TabBar } from '../../ui/widgets/TabBar';
import { RankBoardConfig } from './RankBoardConfig';
import { RankModule } from './RankModule';
import { RankModuleEventType } from './RankModuleEventType';

const { PowerRank, AdventureStageRank, AbattoirRank } = RankType;

let player: Player;
let ranks: RankModule;
beforeEach(() => {
  player = enterGame();
  ranks = RankModule.Ins;
});

/** What the server is asked for, as type and sub type. */
function watchRequests(): [number, number][] {
  const requests: [number, number][] = [];
  const { queryRank } = rankings.handlers as { queryRank(request: object, player: Player): object };
  vi.spyOn(rankings.handlers as { queryRank: typeof queryRank }, 'queryRank').mockImplementation((request, asker) => {
    const { rankType, rankSubType } = request as { rankType: number; rankSubType: number };
    requests.push([rankType, rankSubType]);
    return queryRank(request, asker);
  });
  return requests;
}

test.each<[name: string, maxAge: number | undefined, seconds: number, requests: number]>([
  ['within a minute the list is reused', undefined, 58, 1],
  ['after a minute it is asked for anew', undefined, 61, 2],
  ['who wants a younger one gets it', 2, 3, 2],
  ['who wants the present one always asks', 0, 0, 2],
])('%s', (_, maxAge, seconds, count) => {
  const requests = watchRequests();
  const answers: RankAnswer[] = [];
  ranks.requestRank(PowerRank, undefined, maxAge, answer => answers.push(answer));
  clock.advance(seconds);
  ranks.requestRank(PowerRank, 0, maxAge, answer => answers.push(answer));
  expect([requests.length, answers.length]).toEqual([count, 2]);
  expect(answers[1]!.ranks!.length).toBe(answers[0]!.ranks!.length);
});

test('each activity has a list of its own, and who knows that a list is stale drops it', () => {
  const requests = watchRequests();
  ranks.requestRank(AbattoirRank, 382);
  expect([ranks.getRank(AbattoirRank), ranks.getRank(AbattoirRank, 382)?.ranks.length]).toEqual([undefined, 30]);
  expect(ranks.takeRank(AbattoirRank)).toBeUndefined();
  expect(ranks.takeRank(AbattoirRank, 382)?.ranks).toHaveLength(30);
  ranks.requestRank(AbattoirRank, 382);
  expect(requests).toEqual([
    [147, 382],
    [147, 382],
  ]);
});

test('a refusal is told to all, and what was known stays', () => {
  const heard: unknown[] = [];
  const hear = (_: RankModule, [request, answer]: [object, RankAnswer]) => heard.push([request, answer.err]);
  ranks.on(RankModuleEventType.RankListArrived, hear, heard);
  ranks.requestRank(PowerRank);
  answerNext(rankings, 'queryRank', { err: 11545 });
  let err: number | undefined;
  ranks.requestRank(PowerRank, 0, 0, answer => {
    err = answer.err;
  });
  const request = { rankType: PowerRank, rankSubType: 0 };
  expect([heard, err]).toEqual([
    [
      [request, 0],
      [request, 11545],
    ],
    11545,
  ]);
  expect(ranks.getRank(PowerRank)?.ranks).toHaveLength(31);
});

test('lists outlive a lost connection, but not the logout', () => {
  ranks.requestRank(PowerRank);
  ModuleRegistry.Ins.resetAll(false);
  expect(ranks.getRank(PowerRank)).toBeDefined();
  ModuleRegistry.Ins.signOutAll();
  expect(ranks.getRank(PowerRank)).toBeUndefined();
});

test('who gets further climbs past others', () => {
  const places = [1, 50, 500].map(stage => {
    player.get(Adventure).goTo(stage);
    ranks.requestRank(AdventureStageRank, 0, 0);
    const { selfEntry, ranks: rows } = ranks.getRank(AdventureStageRank)!;
    const keys = rows.map(({ key }) => Number(key));
    expect(keys).toEqual([...keys].sort((a, b) => b - a));
    expect(rows.map(({ rank }) => rank)).toEqual(rows.map((_, i) => i + 1));
    return selfEntry!.rank;
  });
  expect(places).toEqual([0, 13, 1]);
});

// ---------------------------------------------------------------- boards

/** What the tab shows now. */
const listOf = (board: TabPopup) =>
  board.c('host', SubViewHost).getCurrent()!.root!.getChild('list')!.getComponent(ScrollListView)!;

test('the ranking button of the home screen shows three rankings, with the own place below', () => {
  const home = UIMgr.Ins.getView('HangupView') as HangupView;
  tap(home.g('foldBtn'));
  clock.advance(1);
  tap(home.getButton(BTN_ID.RANK)!);
  clock.advance(2);
  const board = UIMgr.Ins.getView(TabPopup)!;
  const bar = board.c('tabbar', TabBar);
  const { name, power } = player.get(PlayerRole).info;
  const own = bar.items.map(item => {
    tap(item.node);
    clock.advance(1.5);
    const row = board.root!.getComponentsInChildren(RankItem).find(({ node }) => node.name === 'selfRow')!;
    return row.node.activeInHierarchy && `${row.nameTxt.string} ${row.valueTxt.string}`;
  });
  expect(bar.data.map(({ text }) => text)).toEqual(['关卡', '战力', '门派']);
  expect(own).toEqual([`${name} 2关`, `${name} ${power}`, false]);
});

test('a thousand places open like ten: only those on the screen are built', () => {
  const entries = (count: number) =>
    Array.from({ length: count }, (_, i) =>
      ProtoCodec.create(RankEntry, { rank: i + 1, key: 9000 - i, playerBaseInfo: { roleId: i + 1, name: `道友${i}` } }),
    );
  const cells = [10, 1000].map(count => {
    answerNext(rankings, 'queryRank', { ranks: entries(count) });
    const board = openView(TabPopup, { boardKey: 'CanyonBoard' });
    clock.advance(1);
    const { items, cells } = listOf(board);
    expect(items).toHaveLength(count);
    UIMgr.Ins.close(TabPopup, true);
    return cells.length;
  });
  expect(cells[1]).toBe(cells[0]);
});

/** What they list belongs to others; in the contest, nobody is ranked before Thursday. */
const isOwn = (key: string) => !/^(AdvRaceBoard|Act\d+Reward)$/.test(key);

test.each(Object.keys(RankBoardConfig).filter(isOwn))('%s has something to show under each tab', key => {
  const empty = RankBoardConfig[key]!.filter((_, startTab) => {
    UIMgr.Ins.close(TabPopup, true);
    clock.advance(0.5);
    UIMgr.Ins.open(TabPopup, ViewLayerType.Window, { boardKey: key, startTab });
    clock.advance(1);
    return !listOf(UIMgr.Ins.getView(TabPopup)!).items.length;
  });
  expect(empty).toEqual([]);
});
