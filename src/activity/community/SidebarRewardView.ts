import { TaskCondition } from '../../bag/task/TaskEnum';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { GoodsState } from '../../data/GoodsState';
import { openSidebar } from '../../platform/community/hostCommunity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { sampleArgs } from '../../ui/view/samples';
import type { ActRewardRow } from '../view/ActRewardStateItem';
import type { ActArgs } from '../view/ActWindow';
import { communityRows } from './communityRows';
import { HostTaskPanel } from './HostTaskPanel';
import { sampleProgress } from './sampleProgress';

const captions: { readonly [state in GoodsState]?: string } = {
  [GoodsState.UNFINISHED]: '去侧边栏',
  [GoodsState.CANGET]: '领取',
  [GoodsState.RECEIVED]: '已领取',
};

/** For coming to the game by the host's side bar. */
@RegisterClass('SidebarRewardView')
export class SidebarRewardView extends HostTaskPanel {
  private readonly rewards = this.c('rewards', ItemGrid);
  readonly goBtn = this.c('goBtn', ColorBtn);
  private visit?: ActRewardRow;

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    [this.visit] = communityRows(kind => kind === TaskCondition.CommunitySidebar);
    this.goBtn.node.active = this.visit !== undefined;
    this.goBtn.string = captions[this.visit?.status ?? GoodsState.UNFINISHED] ?? '';
    this.rewards.things = this.visit?.rewards;
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.goBtn, TouchEventType.Click, this.onGo);
  }

  private onGo(): void {
    if (this.visit?.status === GoodsState.UNFINISHED) openSidebar();
    else if (this.visit) this.claim(this.visit);
  }
}

sampleArgs(SidebarRewardView, sampleProgress);
