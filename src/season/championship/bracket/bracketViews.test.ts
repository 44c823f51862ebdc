import { expect, test } from 'vitest';
import { line } from '../../../../world/game/server/testing';
import { veteran } from '../../../../world/states/veteran';
import { SystemProxy } from '../../../boot/session/SystemProxy';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { clock } from '../../../engine/headless/drivers';
import { drag, press, release, tap } from '../../../engine/headless/touch';
import { enterGame } from '../../../testing';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { LongTabBar } from '../../../ui/widgets/LongTabBar';
import { HighPVPStageType } from '../championshipClock';
import { HighPVPModule } from '../HighPVPModule';
import { HighPVPModuleEventType } from '../HighPVPModuleEventType';
import type { HighPVPGroupRankItemComp } from './HighPVPGroupRankItemComp';

/** In January 2027, as the server's clocks show it. */
function openAt(time: string, name: string) {
  clock.set(Date.parse(`2027-01-${time}+08:00`));
  enterGame(veteran);
  UIMgr.Ins.open(name, ViewLayerType.Window);
  clock.advance(2);
  return UIMgr.Ins.getView(name)!;
}

test('the bracket opens at the player’s own group, and later ones are reached by tabs, arrows and drags', () => {
  const view = openAt('05T12:00', 'HighPVPGroupBracketView');
  const tabs = view.c('tabBar', LongTabBar);
  const pages = view.c('pages', ScrollListView);
  const own = HighPVPModule.Ins.myGroupId()! - 1;
  /** The page that is seen, and the selected tab. */
  const shown = () => [Math.round(-pages.scrollView!.offset().x / pages.node.width), tabs.selectedIndex];
  expect(shown()).toEqual([own, own]);
  expect(tabs.data.findIndex(({ icon }) => icon)).toBe(own);

  tabs.select(3);
  clock.advance(1);
  tap(view.g('nextBtn'));
  clock.advance(1);
  expect(shown()).toEqual([4, 4]);
  press({ x: 500, y: 640 });
  drag({ x: 200, y: 640 });
  release();
  clock.advance(1);
  expect(shown()).toEqual([5, 5]);
  tap(view.g('tabBarPrev'));
  clock.advance(1);
  expect(shown()).toEqual([4, 4]);
  HighPVPModule.Ins.emit(HighPVPModuleEventType.ScheduleChanged); // the player stays there
  clock.advance(1);
  expect(shown()).toEqual([4, 4]);
});

test('the champion is there on the evening of the final, also for who has looked at noon', () => {
  const name = 'HighPVPFinalBracketView';
  const champion = () => UIMgr.Ins.getView(name)!.c('board0Name', GameLabel).string;
  openAt('10T12:00', name);
  expect(champion()).toBe('虚位以待');
  UIMgr.Ins.close(name);
  clock.set(Date.parse('2027-01-10T20:10+08:00'));
  SystemProxy.Ins.ping({ liveState: 0 });
  UIMgr.Ins.open(name, ViewLayerType.Window);
  clock.advance(2);
  expect(champion()).not.toBe('虚位以待');
});

test('a ranking that comes late isn’t shown below another group’s tab', () => {
  const view = openAt('04T20:00', 'HighPVPGroupRankView');
  const tabs = view.c('tabBar', LongTabBar);
  const ranks = view.c('ranks', ScrollListView<HighPVPGroupRankItemComp>);
  const first = () => ranks.items[0]!.entry.playerBaseInfo!.roleId;
  tabs.select(3);
  const third = first();
  expect([tabs.selectedIndex, ranks.items.length, view.g('self').active]).toEqual([3, 8, false]);
  line.delay = 1;
  tabs.select(4);
  clock.advance(0.5);
  tabs.select(3);
  clock.advance(2);
  expect(first()).toBe(third);
});

test.each([
  { who: 'still fights', selfStage: HighPVPStageType.Top8, hasPlace: true },
  { who: 'is out', selfStage: HighPVPStageType.Top16, hasPlace: false },
  { who: 'never took part', selfStage: 0 as const, hasPlace: false },
])('who $who: the rewards of their place are shown: $hasPlace', ({ selfStage, hasPlace }) => {
  const view = openAt('07T12:00', 'HighPVPRewardPreviewView');
  HighPVPModule.Ins.onInfo({ ...HighPVPModule.Ins['status']!, stage: HighPVPStageType.Top8, selfStage });
  expect(view.g('own').active).toBe(hasPlace);
});
