import { RegisterClass } from '../../core/base/RegisterClass';
import { Switch } from '../../data/SwitchKey';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { CommunityPanel } from './CommunityPanel';
import { sharedPictureOf, show } from './communitySwitches';

/** The way into the players' own group. */
@RegisterClass('PlayerGroupView')
export class PlayerGroupView extends CommunityPanel {
  private readonly qrCode = this.c('qrCode', GameSprite);

  protected override get wantsHostButton(): boolean {
    return true;
  }

  override refresh(): void {
    show(this.qrCode, sharedPictureOf(Switch.CommunityQrImages, 3));
  }
}
