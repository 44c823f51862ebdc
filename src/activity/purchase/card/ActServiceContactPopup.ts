import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { Switch, SwitchKey } from '../../../data/SwitchKey';
import { textOf, write } from '../../../platform/community/communitySwitches';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';

/** How the player reaches somebody who helps. */
@RegisterClass('ActServiceContactPopup')
export class ActServiceContactPopup extends PopupView {
  private readonly lb_tip = this.c('lb_tip', GameLabel);
  private readonly picture = this.c('picture', GameSprite);
  private readonly buttons = ['confirmBtn', 'closeBtn'].map(name => this.c(name, ColorBtn));

  override refresh(): void {
    const picture = textOf(Switch.ServiceQrImage);
    if (picture) this.picture.source = ResPath.extPath('service', picture);
    write(this.lb_tip, textOf(SwitchKey.VipWx));
  }

  protected override onShow(): void {
    for (const button of this.buttons) this.listen(button, TouchEventType.Click, this.close);
  }
}
