import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { Switch } from '../../data/SwitchKey';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { CommunityPanel } from './CommunityPanel';
import { openAddress, pictureOf, show } from './communitySwitches';

/** A picture, and the page on the web that it is about. */
@RegisterClass('CommunityLinkView')
export class CommunityLinkView extends CommunityPanel {
  private readonly picture = this.c('picture', GameSprite);
  private readonly goBtn = this.c('goBtn', ColorBtn);

  override refresh(): void {
    show(this.picture, pictureOf(Switch.CommunityLinkImage));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.goBtn, TouchEventType.Click, () => openAddress(Switch.CommunityLinkUrl));
  }
}
