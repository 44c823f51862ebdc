import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { Switch } from '../../data/SwitchKey';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { CommunityPanel } from './CommunityPanel';
import { followTitle, isOn, linesOf, sharedPictureOf, show, textOf, write } from './communitySwitches';
import { Followed, followRewards } from './followRewards';
import { followChannel } from './hostCommunity';

/** Asks to follow the game's video channel, by a button where the host has one for it. */
@RegisterClass('VideoChannelView')
export class VideoChannelView extends CommunityPanel {
  private readonly title = this.c('title', GameLabel);
  private readonly picture = this.c('picture', GameSprite);
  private readonly desc = this.c('desc', GameLabel);
  readonly note = this.c('note', GameLabel);
  readonly qrCode = this.c('qrCode', GameSprite);
  private readonly rewards = this.c('rewards', ItemGrid);
  readonly goBtn = this.c('goBtn', ColorBtn);

  override refresh(): void {
    write(this.title, followTitle('视频号'));
    show(this.picture, sharedPictureOf(Switch.CommunityImages, 3));
    write(this.desc, linesOf(Switch.VideoChannelDesc));
    write(this.note, textOf(Switch.VideoChannelNote));
    show(this.qrCode, sharedPictureOf(Switch.CommunityQrImages, 2));
    this.goBtn.node.active = isOn(Switch.VideoChannelButton);
    this.note.node.active = this.qrCode.node.active = !this.goBtn.node.active;
    this.rewards.things = followRewards(Followed.Channel);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.goBtn, TouchEventType.Click, followChannel);
  }
}
