import { beforeEach, expect, test, vi } from 'vitest';
import { RegisterClass } from '../../core/base/RegisterClass';
import { fill } from '../../core/tables/testing';
import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { registerPrefabs } from '../../engine/assets/prefabSource';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { enterGame } from '../../testing';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { openView } from '../../ui/view/testing';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ActEntryTable } from '../ActEntryTable';
import { ActModule } from '../ActModule';
import { ActRecord } from '../ActMsg';
import { ActRoundListPanel } from './ActRoundListPanel';
import { ActTaskListView } from './ActTaskListView';
import { actListPage, actListPopup } from './actListPage';
import { type StagedGoal, stagedGoals } from './stagedGoals';

const ACT = 900_021;
registerPrefabs({
  './SampleListView.prefab.ts': { default: actListPage('SampleListView', 'sample') },
  './SampleListPopup.prefab.ts': { default: actListPopup('SampleListPopup') },
});

const bought = vi.fn();

@RegisterClass('SampleListView')
class SampleListView extends ActTaskListView<unknown, { rounds?: number }> {
  readonly look = () => [this.progress.string, this.buyNode.active, this.lb_time.node.active];
  readonly buy = this.c('buyBtn', ColorBtn);

  protected override buildListData() {
    const { rounds } = this.data ?? {};
    if (rounds === undefined) return [];
    this.showProgress(rounds, 3);
    this.buyNode.active = true;
    this._funBuy = bought;
    return [{ id: rounds, status: 1 }];
  }
}

@RegisterClass('SampleListPopup')
class SampleListPopup extends ActRoundListPanel {
  readonly caption = this.c('title', GameLabel);

  protected override buildListData() {
    this.showOwned({ kind: 1, code: 1 });
    return [];
  }
}

function announce(days: number, data: object): void {
  const endDt = TimeMgr.Ins.serverTime() + days * DAY;
  ActModule.Ins.setInfoList([ProtoCodec.create(ActRecord, { code: ACT, endDt })], false);
  ActModule.Ins.setData(ACT, data);
}

beforeEach(() => {
  enterGame();
  bought.mockClear();
  fill(ActEntryTable, [ACT, '', '', '', '', '', 0, 1, 4, '["迎春"]']);
});

test('a list shows what its activity says each time, and nothing of before', () => {
  announce(59, { rounds: 2 });
  const view = openView(SampleListView, { actId: ACT });
  expect([view.look(), view.list.items.length]).toEqual([['完成轮次 : 2/3', true, true], 1]);
  tap(view.buy.node);
  clock.advance(1);
  expect(bought).toHaveBeenCalledOnce();
  announce(61, {}); // so long that nobody counts the days
  expect([view.look(), view.list.items.length]).toEqual([['', false, false], 0]);
});

test('the same in a pop-up', () => {
  announce(1, {});
  const popup = openView(SampleListPopup, { actId: ACT });
  expect([popup.caption.string, popup.progress.string]).toEqual(['迎春', '当前拥有：']);
});

const goals = [10, 20, 30, 40, 50, 60].map((target, i): StagedGoal => [i + 1, target, [], 1]);

test.each<[string, stages: number, progress: number, received: number[], expected: string[], reached: number]>([
  ['all at once', 1, 25, [2], ['1 25/10', '3 25/30', '4 25/40', '5 25/50', '6 25/60', '2 25/20'], 0],
  ['the first stage until all of it is claimed', 2, 35, [1, 2], ['3 35/30', '1 35/10', '2 35/20'], 1],
  ['the second from where the first ended', 2, 35, [1, 2, 3], ['4 5/10', '5 5/20', '6 5/30'], 1],
  ['the last one stays', 2, 65, [1, 2, 3, 4, 5, 6], ['4 35/10', '5 35/20', '6 35/30'], 2],
])('goals in stages: %s', (_, stages, key, received, expected, reached) => {
  const shown = stagedGoals(goals, { received, keyList: [{ taskType: 1, key }] }, stages);
  expect([shown.rows.map(({ id, key, max }) => `${id} ${key}/${max}`), shown.reached]).toEqual([expected, reached]);
});
