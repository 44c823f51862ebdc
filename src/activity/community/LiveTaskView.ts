import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EATYE } from '../../data/EATYE';
import { LiveStreamModule } from '../../platform/community/live/LiveStreamModule';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import type { ActArgs } from '../view/ActWindow';
import { sampleAct } from '../view/sampleAct';
import type { CommunityTaskItem } from './CommunityTaskItem';
import type { HostTaskData } from './communityTask';
import { HostTaskPanel } from './HostTaskPanel';
import { liveRows } from './liveRows';
import { sampleLive } from './sampleTasks';

/** For players who stream the game. */
@RegisterClass('LiveTaskView')
export class LiveTaskView extends HostTaskPanel {
  override code: number = EATYE.Act339;
  protected override unfinishedText = '未完成任务';
  readonly list = this.c('list', ScrollListView<CommunityTaskItem>);
  private readonly goBtn = this.c('goBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.list.updateItems(liveRows().map(row => ({ ...row, btnFunc: this.claim })));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.goBtn, TouchEventType.Click, () => LiveStreamModule.Ins.startBroadcast());
  }
}

sampleArgs(LiveTaskView, () => {
  const tasks = [
    { code: 1, taskType: 1201, key: 1, received: true },
    { code: 2, taskType: 1202, key: 45 },
    { code: 3, taskType: 1202, key: 45 },
  ];
  return sampleAct(EATYE.Act339, [sampleLive], { tasks } satisfies HostTaskData);
});
