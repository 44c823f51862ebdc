import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { Switch } from '../../../data/SwitchKey';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { pictureOf, show, textOf, write } from '../communitySwitches';
import { LiveStreamModule } from './LiveStreamModule';

/** The player streams the game. */
@RegisterClass('LiveBroadcastView')
export class LiveBroadcastView extends View {
  override fitToSafeArea = false;
  private readonly desc = this.c('desc', GameLabel);
  private readonly picture = this.c('picture', GameSprite);
  readonly goBtn = this.c('goBtn', ColorBtn);

  override refresh(): void {
    write(this.desc, textOf(Switch.LiveRoomDesc));
    show(this.picture, pictureOf(Switch.LiveRoomImage));
  }

  protected override onShow(): void {
    this.listen(this.goBtn, TouchEventType.Click, () => LiveStreamModule.Ins.startBroadcast());
  }
}
