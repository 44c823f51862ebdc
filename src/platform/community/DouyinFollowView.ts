import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { Switch } from '../../data/SwitchKey';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { CommunityPanel } from './CommunityPanel';
import { followTitle, openAddress, pictureOf, show, write } from './communitySwitches';
import { Followed, followRewards } from './followRewards';

/** Asks to follow the game on Douyin. */
@RegisterClass('DouyinFollowView')
export class DouyinFollowView extends CommunityPanel {
  private readonly title = this.c('title', GameLabel);
  private readonly picture = this.c('picture', GameSprite);
  private readonly rewards = this.c('rewards', ItemGrid);
  private readonly goBtn = this.c('goBtn', ColorBtn);

  override refresh(): void {
    write(this.title, followTitle('官方抖音号'));
    show(this.picture, pictureOf(Switch.DouyinFollowImage));
    this.rewards.things = followRewards(Followed.Channel);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.goBtn, TouchEventType.Click, () => openAddress(Switch.DouyinFollowUrl));
  }
}
