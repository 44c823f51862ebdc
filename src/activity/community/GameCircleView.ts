import { TaskCondition } from '../../bag/task/TaskEnum';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { GoodsState } from '../../data/GoodsState';
import { Switch } from '../../data/SwitchKey';
import { followTitle, linesOf, sharedPictureOf, show, write } from '../../platform/community/communitySwitches';
import { Followed, followRewards } from '../../platform/community/followRewards';
import { enterCommunity } from '../../platform/community/hostCommunity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import type { ActRewardRow } from '../view/ActRewardStateItem';
import type { ActArgs } from '../view/ActWindow';
import { communityRows } from './communityRows';
import { HostTaskPanel } from './HostTaskPanel';
import { sampleProgress } from './sampleProgress';

/** Asks to follow the players' circle at the host, whose own button leads there. */
@RegisterClass('GameCircleView')
export class GameCircleView extends HostTaskPanel {
  private readonly title = this.c('title', GameLabel);
  private readonly picture = this.c('picture', GameSprite);
  private readonly desc = this.c('desc', GameLabel);
  private readonly rewards = this.c('rewards', ItemGrid);
  readonly goBtn = this.c('goBtn', ColorBtn);
  private following?: ActRewardRow;

  /** There is something to claim first. */
  private get isDue(): boolean {
    return this.following?.status === GoodsState.CANGET;
  }

  protected override get wantsHostButton(): boolean {
    return !this.isDue;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    write(this.title, followTitle('官方游戏圈'));
    show(this.picture, sharedPictureOf(Switch.CommunityImages, 1));
    write(this.desc, linesOf(Switch.GameCircleDesc));
    this.rewards.things = followRewards(Followed.Circle);
    [this.following] = communityRows(kind => kind === TaskCondition.CommunityTime);
    this.goBtn.node.active = this.isDue;
    if (this.isShown) this.syncHostButton();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.goBtn, TouchEventType.Click, () => {
      if (this.following && this.isDue) this.claim(this.following);
      else enterCommunity();
    });
  }
}

sampleArgs(GameCircleView, sampleProgress);
