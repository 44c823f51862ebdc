/*
 * Checks the ranking panels and the reward bands with real prefabs but without a server. The
 * mocked `rankPort.request` keeps every request in `requests`, and a test answers it by index
 * whenever it likes, which is how late, missing and repeated answers are played through. The index
 * counts all requests of a test across its panels, so an extra request early on shifts the later
 * ones. Tests about rewards fill `RankRewardTable` themselves through `fillRewards`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { OpenConditionType } from '../../../core/enums/OpenConditionType';
import { OpenValueType } from '../../../core/enums/OpenValueType';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { EntityType } from '../../../data/EntityType';
import { registerPrefabs } from '../../../engine/assets/prefabSource';
import { clock } from '../../../engine/headless/drivers';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ItemEntity } from '../../../net/entity/ItemEntity';
import { standIn } from '../../../net/entity/testing';
import { ProtoCodec } from '../../../net/message/ProtoCodec';
import { RankEntry } from '../../../net/records/RankEntry';
import { refreshViews } from '../../view/refreshViews';
import { openView, troublesOf } from '../../view/testing';
import { GameLabel } from '../../widgets/GameLabel';
import './AchievementPanel';
import type { RankAnswer, RankBoardEntry } from './RankBoardEntry';
import { RankBoardPanel } from './RankBoardPanel';
import './RankExtraRewardPanel';
import { RankItem, type RankRowData } from './RankItem';
import { RankRewardPanel } from './RankRewardPanel';
import { RankRewardTable } from './RankRewardTable';
import { RewardStrip } from './RewardStrip';
import { rankBands } from './rankBands';
import { rankPort } from './rankPort';

// Runs while the module loads, before any test opens a view; `eager` makes the prefab modules
// available at once instead of as promises.
registerPrefabs(
  import.meta.glob(['./*.prefab.ts', '../item/*.prefab.ts', '../../../player/head/HeadIcon.prefab.ts'], {
    eager: true,
  }),
);

class Coin extends ItemEntity {
  /**
   * Name, icon and quality are fixed here, so a coin doesn't depend on a filled item table.
   */
  override readonly config = { name: '元宝', icon: 'coin', quality: 3 };
}
standIn(EntityFactory, EntityType.Currency, Coin);

let requests: { rankType: number; maxAge?: number; answer: (answer?: RankAnswer) => void }[];

// One test switches `showsServers` off, and every test reads `requests` from index 0, so both have
// to start afresh each time.
beforeEach(() => {
  requests = [];
  rankPort.showsServers = () => true;
  rankPort.isInGuild = () => true;
  // Nothing is answered here. The subtype isn't kept, so tests can't tell two requests apart by
  // it.
  vi.spyOn(rankPort, 'request').mockImplementation((rankType, _subType, maxAge, answer) => {
    requests.push({ rankType, maxAge, answer });
  });
});

const entry = (fields: Parameters<typeof ProtoCodec.create<typeof RankEntry>>[1] = {}) =>
  ProtoCodec.create(RankEntry, fields);

/** Each row: rank type, period, places, rewards, more rewards, those with a condition and the condition. */
function fillRewards(...rows: [number, number, number, number, string, string?, string?, string?][]): void {
  // The order must follow the columns of `RankRewardTable`. The value called `extra` lands in
  // `condRewards`, just before its condition; the column `extraRewards` stays empty in all rows.
  const lines = rows.map(([kind, period, upper, lower, rewards, more = '', extra = '', condition = ''], i) =>
    [i + 1, kind, period, upper, lower, rewards, '', '', 0, '', extra, condition, more].join('\t'),
  );
  // Four empty lines come first, so the first row of data is the fifth line of the text.
  RankRewardTable.parse(['', '', '', '', ...lines].join('\r\n'));
}

test('places get what the table has for the ranking and its period', () => {
  // The player's level is 20, so a condition of level 10 holds and one of level 30 doesn't.
  FunctionOpenMgr.Ins.registerValue(OpenValueType.RoleLevel, () => 20);
  const level = (needed: number) => `[${OpenConditionType.Level},${needed}]`;
  // The rows are out of order on purpose: the result has to be sorted by `rankUpper`, and the row
  // of ranking 8 must not turn up.
  fillRewards(
    [7, 0, 11, 50, '[[1,2,3]]', '[[1,4,5]]'],
    [7, 100, 2, 10, '[[1,2,9]]', '', '[[1,9,9]]', level(30)],
    [7, 200, 2, 10, '[[1,2,7]]'],
    [8, 0, 1, 1, '[[1,2,8]]'],
    [7, 0, 1, 1, '', '', '[[1,9,1]]', level(10)],
  );
  const shown = (period: number, withMore?: boolean) =>
    rankBands(7, period, withMore).map(({ rankUpper, rewards }) => [rankUpper, ...[...rewards].map(Object.values)]);
  // Period 100 takes its own row and those with period 0, but not the one for 200. `[1,9,9]` is
  // missing because it needs level 30, while `[1,4,5]` comes from the further rewards.
  expect(shown(100)).toEqual([
    [1, [1, 9, 1]],
    [2, [1, 2, 9]],
    [11, [1, 2, 3], [1, 4, 5]],
  ]);
  // Period 0 sets no limit, so both bands from place 2 appear, in table order because the sort is
  // stable. `withMore` is false, which drops `[1,4,5]` from the band at 11.
  expect(shown(0, false)).toEqual([
    [1, [1, 9, 1]],
    [2, [1, 2, 9]],
    [2, [1, 2, 7]],
    [11, [1, 2, 3]],
  ]);
});

test.each<[rank: number, shown: string, rewards: number]>([
  [0, '未上榜', 0],
  [57, '57', 2],
  [150, '150', 0],
  [350, '200+', 1],
])('at place %i the player reads %s', (rank, shown, rewards) => {
  // The gap from 101 to 200 is needed for place 150, which has a number but no band and so no
  // rewards.
  fillRewards([7, 0, 51, 100, '[[1,2,3],[1,4,5]]'], [7, 0, 201, 500, '[[1,2,3]]']);
  const panel = openView(RankRewardPanel, { rankType: 7 });
  // The panel asked when it opened; the own place and rewards are filled by this answer.
  requests[0]!.answer({ selfEntry: entry({ rank }) });
  const texts = panel.root!.getComponentsInChildren(GameLabel).map(({ string }) => string);
  expect(texts).toContain(shown);
  expect(panel.c('ownRewards', RewardStrip).items).toHaveLength(rewards);
});

test('only the answer to the tab that is shown counts, and one that never came is asked for again', () => {
  const [daily, weekly]: RankBoardEntry[] = [
    { rankType: 109, maxAge: 5 },
    { rankType: 110, getMaxAge: () => 0 },
  ];
  const panel = openView(RankBoardPanel, daily!);
  // The first question is still open, so the same tab again sends no second one: the list below
  // has one request for 109.
  panel.reopen(daily!);
  panel.reopen(weekly!);
  // This answer belongs to the daily tab, but the weekly one is shown by now, so the list must
  // stay empty.
  requests[0]!.answer({ ranks: [entry({ rank: 1 })] });
  const list = panel['list'];
  // The age reaches the port either way, as the plain `maxAge` 5 or as the 0 that `getMaxAge`
  // returns.
  expect([requests.map(({ rankType, maxAge }) => [rankType, maxAge]), list.items.length]).toEqual([
    [
      [109, 5],
      [110, 0],
    ],
    0,
  ]);
  requests[1]!.answer({ ranks: [entry({ rank: 1 }), entry({ rank: 2 })] });
  expect(list.items).toHaveLength(2);
  panel.reopen(weekly!);
  panel.hide();
  panel.showRoot();
  panel.reopen(weekly!);
  // Two requests had gone out before the tab was opened again, hidden and shown, so these steps
  // must add two. The third never gets its answer and mustn't keep the tab from asking anew.
  expect(requests).toHaveLength(4);
});

test('a board that waited when the connection was lost asks again; one that was there stays where it was', () => {
  const list = openView(RankBoardPanel, { rankType: 109 })['list'];
  const ranks = Array.from({ length: 50 }, (_, i) => entry({ rank: i + 1 }));
  // The first request is left without an answer; this refresh has to send the second, which is the
  // one answered.
  refreshViews();
  requests[1]!.answer({ ranks });
  clock.advance(1);
  list.scrollView!.scrollTo(0, 900);
  refreshViews();
  requests[2]!.answer({ ranks });
  clock.advance(1);
  // The second refresh brings the same 50 entries, and the list must keep its offset of 900
  // instead of jumping back to the top.
  expect([requests.length, list.items.length, list.scrollView!.offset().y]).toEqual([3, 50, 900]);
});

test('nothing of an earlier tab stays or comes later', () => {
  fillRewards([7, 0, 1, 100, '[[1,2,3]]']);
  const panel = openView(RankRewardPanel, { rankType: 7 });
  const shown = () => [panel.c('rankLb', GameLabel).string, panel.c('ownRewards', RewardStrip).items.length];
  requests[0]!.answer({ selfEntry: entry({ rank: 5 }) });
  const first = shown();
  panel.reopen({ rankType: 7, rankSubType: 2 });
  const waiting = shown();
  // Data from a provider is shown at once and sends no request, so the next panel's request has
  // index 2.
  panel.reopen({ dataProvider: () => ({ selfRank: 3, bands: [] }) });
  // Comes too late: the panel shows the provider's data by now, and place 77 must not replace
  // place 3.
  requests[1]!.answer({ selfEntry: entry({ rank: 77 }) });
  // Place 5 lies in the band from 1 to 100 and gets one reward. While the second answer is awaited
  // all is blank, and the provider's empty bands leave place 3 without rewards.
  expect([first, waiting, shown()]).toEqual([
    ['5', 1],
    ['', 0],
    ['3', 0],
  ]);

  const board = openView(RankBoardPanel, { rankType: 109 });
  requests[2]!.answer({ ranks: [entry({ rank: 1 })] });
  board.reopen({ rankType: 110 });
  const { items, emptyTip } = board['list'];
  // While the new tab waits, the tip for an empty list stays hidden too, since it isn't known yet
  // whether the ranking is empty.
  expect([items, emptyTip!.active, board.g('selfRow').active]).toEqual([[], false, false]);
});

// In the last case the answer has no own entry, yet the row must be hidden, so `hideSelfFunc` has
// to be given an entry with rank 0.
test.each<[name: string, config: RankBoardEntry, self: RankEntry | undefined, isShown: boolean]>([
  ['of players has the own place, ranked or not', { rankType: 2 }, undefined, true],
  ['of guilds leaves out who has none', { rankType: 4 }, entry({ playerBaseInfo: { name: '甲' } }), false],
  ['of guilds shows the own one', { rankType: 4 }, entry({ guildBrief: { name: '蓬莱' } }), true],
  ['by the glory of guilds leaves out who has none', { rankType: 123 }, undefined, false],
  ['of guilds in a war has the own place', { rankType: 18 }, undefined, true],
  ['may leave it out', { hideSelfFunc: ({ selfEntry }) => selfEntry?.rank === 0 }, undefined, false],
])('a ranking %s', (_, config, selfEntry, isShown) => {
  const panel = openView(RankBoardPanel, config);
  requests[0]!.answer({ selfEntry });
  const row = panel.root!.getChild('selfRow')!;
  // Without the own row the list takes over its room and grows past 700, so the two values are
  // always opposite.
  expect([row.active, panel.root!.getChild('list')!.height > 700]).toEqual([isShown, !isShown]);
});

test('a row names its place, its owner and the value', () => {
  const panel = openView(RankBoardPanel, {
    rankTypeTxt: '关卡',
    showServerNum: true,
    // The second argument tells the places of use apart: rows of the list pass 1, the player's own
    // row passes 2, as the expected values show.
    formatKeyFunc: (value, kind) => `${value}关${kind}`,
  });
  const player = { name: '逍遥<b>', serverNo: 3 };
  requests[0]!.answer({
    selfEntry: entry({ key: 5, playerBaseInfo: player }),
    ranks: [
      entry({ rank: 1, key: 90, playerBaseInfo: player }),
      entry({ rank: 201, key: 7, playerBaseInfo: player, guildBrief: { name: '蓬莱', num: 12 } }),
    ],
  });
  clock.advance(0.5);
  const rows = panel.root!.getComponentsInChildren(RankItem).map(row => {
    const labels = [row.rankTxt, row.nameTxt, row.serverTxt, row.keyTxt, row.valueTxt, row.members];
    // Hidden labels are left out, which is why the row of place 1 has no number in the result.
    return labels.filter(({ node }) => node.activeInHierarchy).map(({ string }) => string);
  });
  // The name keeps its `<b>` as plain text. In the second row the guild's name replaces the
  // player's, and its server label is active but empty.
  expect(rows).toEqual([
    ['逍遥<b>', '[3服]', '关卡', '90关1'],
    ['200+', '蓬莱', '', '关卡', '7关1', '12人'],
    ['未上榜', '逍遥<b>', '[3服]', '关卡', '5关2'],
  ]);
});

test('whoever shows a row may add to its value and choose its picture; the login decides on the servers of players', () => {
  const panel = openView(RankBoardPanel, {});
  const row = panel.root!.getChild('selfRow')!.getComponent(RankItem)!;
  // `more` is spread last, so it can replace the default entry as well, as the guild case does.
  // The labels are read right after `data` is set, so the row has to refresh at once.
  const look = (rank: number, more: Partial<RankRowData> = {}) => {
    row.data = { entry: entry({ rank, key: 7, playerBaseInfo: { serverNo: 3 } }), showServerNum: true, ...more };
    return [row.itemBg.source, row.valueTxt.string, row.serverTxt.string];
  };
  const itemBgFunc = ({ rank }: RankEntry) => `ext/row_${rank}`;
  expect(look(4)).toEqual(['', '7', '[3服]']);
  expect(look(4, { itemBgFunc, keySuffix: '分' })).toEqual(['ext/row_4', '7分', '[3服]']);
  rankPort.showsServers = () => false;
  // Without a place the picture function has no say, and the server disappears because the port no
  // longer shows it.
  expect(look(0, { itemBgFunc })).toEqual(['', '7', '']);
  // `showsServers` is still off here, but it concerns players only; a guild keeps its server.
  expect(look(4, { entry: entry({ guildBrief: { serverNo: 5 } }) })[2]).toBe('[5服]');
  expect(look(1)[0]).not.toBe('');
});

test.each(['RankBoardPanel', 'RankRewardPanel', 'RankExtraRewardPanel', 'AchievementPanel'])(
  '%s leaves nothing behind',
  name => {
    expect(troublesOf(name)).toEqual([]);
  },
);
