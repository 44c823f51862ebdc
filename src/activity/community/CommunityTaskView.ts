import { TaskCondition } from '../../bag/task/TaskEnum';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { askCommunityStatus, enterCommunity } from '../../platform/community/hostCommunity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import type { ActArgs } from '../view/ActWindow';
import type { CommunityTaskItem } from './CommunityTaskItem';
import { communityRows } from './communityRows';
import { HostTaskPanel } from './HostTaskPanel';
import { sampleProgress } from './sampleProgress';

const { CommunityPublish, CommunityLike, CommunityComment } = TaskCondition;

/** What the players write and like in the community. */
@RegisterClass('CommunityTaskView')
export class CommunityTaskView extends HostTaskPanel {
  readonly list = this.c('list', ScrollListView<CommunityTaskItem>);
  private readonly goBtn = this.c('goBtn', ColorBtn);

  protected override get wantsHostButton(): boolean {
    return true;
  }

  override onOpen(): void {
    askCommunityStatus();
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const rows = communityRows(kind => [CommunityPublish, CommunityLike, CommunityComment].includes(kind));
    this.list.updateItems(rows.map(row => ({ ...row, btnFunc: this.claim })));
  }

  protected override onShow(): void {
    super.onShow();
    this.askWhenBack();
    this.listen(this.goBtn, TouchEventType.Click, enterCommunity);
  }
}

sampleArgs(CommunityTaskView, sampleProgress);
