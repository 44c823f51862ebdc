import { beforeEach, expect, test, vi } from 'vitest';
import { toast } from '../../core/open/toast';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EATYE } from '../../data/EATYE';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { enterGame } from '../../testing';
import { refreshViews } from '../../ui/view/refreshViews';
import { SubViewHost } from '../../ui/view/SubViewHost';
import { openView } from '../../ui/view/testing';
import { ActModule } from '../ActModule';
import { ActModuleEventType } from '../ActModuleEventType';
import { ActEntryMsg, ActRecord } from '../ActMsg';
import { ActLevelRewardView } from '../task/login/ActLevelRewardView';
import { ActGroupView } from './ActGroupView';
import { HallMoreDotHint } from './HallMoreDotHint';

/** A hall that the game doesn't use. */
const GROUP = 21;

interface Sample {
  id: number;
  priority?: number;
  /** There is something to claim. */
  hasDot?: boolean;
  /** The client knows this kind of activity. */
  isKnown?: boolean;
  isListed?: boolean;
}

let acts: ActModule;
beforeEach(() => {
  enterGame();
  acts = ActModule.Ins;
});

/** Activities with level rewards under other numbers. */
function announce(samples: readonly Sample[]): void {
  const endDt = TimeMgr.Ins.serverTime() + 1000;
  acts.setEntryList(
    samples.map(({ id, priority = id, isListed = true }) =>
      ProtoCodec.create(ActEntryMsg, {
        id,
        priority,
        inList: isListed ? 1 : 0,
        entrance: GROUP,
        des_title: `["${id}"]`,
      }),
    ),
  );
  const infos = samples.map(({ id: code, isKnown = true }) =>
    ProtoCodec.create(ActRecord, { code, endDt, content: '[[1,[]]]', baseId: isKnown ? EATYE.Act4 : 0 }),
  );
  acts.setInfoList(infos, false);
  for (const { id, hasDot } of samples) acts.setData(id, { received: hasDot ? [] : [{ id: 1, num: 1 }] });
}

const tabs = (hall: ActGroupView) =>
  hall.tabs.items.map(({ index, isSelected }) => (isSelected ? `[${index}]` : `${index}`)).join(' ');
const shown = (hall: ActGroupView) =>
  (hall.root!.getComponentsInChildren(SubViewHost)[0]!.getCurrent() as ActLevelRewardView | undefined)?.code;

test.each<[string, Sample[], number | undefined, string, number | undefined]>([
  ['by priority, then by number', [{ id: 930, priority: 2 }, { id: 920, priority: 1 }, { id: 910, priority: 1 }], undefined, '[910] 920 930', 910], // biome-ignore format: one row
  ['the first with something to claim', [{ id: 910 }, { id: 920, hasDot: true }], undefined, '910 [920]', 920],
  ['the one that was asked for', [{ id: 910, hasDot: true }, { id: 920 }], 920, '910 [920]', 920],
  ['one that has no tab', [{ id: 910 }, { id: 920, isListed: false }], 920, '910', 920],
  ['none before the first that can be shown', [{ id: 910, isKnown: false }, { id: 920 }, { id: 930, isKnown: false }], undefined, '[920] 930', 920], // biome-ignore format: one row
  ['VIP stands elsewhere', [{ id: 94 }, { id: 910 }], undefined, '[910]', 910],
  ['an empty hall', [], undefined, '', undefined],
])('the tabs of a hall: %s', (_, samples, code, expected, id) => {
  announce(samples);
  const hall = openView(ActGroupView, { entrance: GROUP, code });
  expect([tabs(hall), shown(hall)]).toEqual([expected, id]);
});

test('a tab leads to its activity, and when that ends the hall goes on with another', () => {
  announce([{ id: 910 }, { id: 920 }]);
  const hall = openView(ActGroupView, { entrance: GROUP });
  tap(hall.tabs.getCellNode(1)!);
  clock.advance(1);
  expect([tabs(hall), shown(hall)]).toEqual(['910 [920]', 920]);
  acts.setInfo(920, { endDt: 1 });
  acts.emit(ActModuleEventType.HallRefresh);
  clock.advance(1);
  expect([tabs(hall), shown(hall)]).toEqual(['[910]', 910]);
  acts.setInfo(910, { endDt: 1 });
  acts.emit(ActModuleEventType.HallRefresh);
  clock.advance(1);
  expect([tabs(hall), shown(hall)]).toEqual(['', undefined]);
});

test('after a reconnection the player is where they were, also on the page', () => {
  announce([{ id: 910 }, { id: 920 }]);
  const hall = openView(ActGroupView, { entrance: GROUP, code: 920 });
  const begun = vi.spyOn(ActLevelRewardView.prototype, 'onOpen');
  refreshViews();
  clock.advance(1);
  expect([tabs(hall), shown(hall), begun.mock.calls]).toEqual(['910 [920]', 920, []]);
});

test('a sub-tab stays when the hall lists its activities anew', () => {
  announce([{ id: EATYE.Act6 }, { id: 8006, isListed: false }, { id: 910 }]);
  const hall = openView(ActGroupView, { entrance: GROUP });
  tap(hall.subTabs.items[1]!.node);
  clock.advance(1);
  acts.emit(ActModuleEventType.HallRefresh);
  clock.advance(1);
  expect([tabs(hall), hall.subTabs.selectedIndex, shown(hall)]).toEqual(['[6] 910', 1, 8006]);
  tap(hall.tabs.getCellNode(0)!); // the tab itself leads to the first one
  clock.advance(1);
  expect([hall.subTabs.selectedIndex, shown(hall)]).toEqual([0, 6]);
});

test('while a game runs, its tab stays, and when its activity ends the others can be reached again', () => {
  const told = vi.spyOn(toast, 'show').mockReturnValue();
  announce([{ id: 910 }, { id: 920 }]);
  const hall = openView(ActGroupView, { entrance: GROUP });
  acts.emit(ActModuleEventType.ShowGameGuard, true);
  tap(hall.tabs.getCellNode(1)!);
  clock.advance(1);
  expect([shown(hall), told.mock.calls]).toEqual([910, [['游戏中']]]);
  announce([{ id: 930 }]);
  acts.setInfo(910, { endDt: 1 });
  acts.emit(ActModuleEventType.HallRefresh);
  clock.advance(1);
  tap(hall.tabs.getCellNode(1)!);
  clock.advance(1);
  expect([tabs(hall), shown(hall)]).toEqual(['920 [930]', 930]);
});

test('an arrow leads to something to claim behind the edge', () => {
  announce([1, 2, 3, 4, 5, 6, 7, 8].map(i => ({ id: 900 + i, hasDot: i === 3 })));
  const hall = openView(ActGroupView, { entrance: GROUP });
  const isHinted = () => hall.c('moreHint', HallMoreDotHint).node.opacity > 0;
  expect(isHinted()).toBe(false);
  acts.setData(908, {});
  expect(isHinted()).toBe(true);
  tap(hall.g('moreHint'));
  clock.advance(1);
  expect(isHinted()).toBe(false);
});
