import { RegisterClass } from '../../core/base/RegisterClass';
import { DeviceInfo } from '../../core/device/DeviceInfo';
import { Switch } from '../../data/SwitchKey';
import { engine } from '../../engine/Engine';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { CommunityPanel } from './CommunityPanel';
import { followTitle, isOn, linesOf, sharedPictureOf, show, textOf, write } from './communitySwitches';
import { Followed, followRewards } from './followRewards';

/** The host's menu reaches so far above the lower edge of the notch. */
const MENU = 45;

/** Asks to follow the game's official account. */
@RegisterClass('OfficialAccountView')
export class OfficialAccountView extends CommunityPanel {
  private readonly title = this.c('title', GameLabel);
  private readonly picture = this.c('picture', GameSprite);
  private readonly desc = this.c('desc', GameLabel);
  private readonly note = this.c('note', GameLabel);
  private readonly qrCode = this.c('qrCode', GameSprite);
  readonly prize = this.g('prizes');
  private readonly rewards = this.c('rewards', ItemGrid);
  /** In place of the rewards: where in the host's menu the account is. */
  readonly menuHint = this.g('menuHint');
  private readonly marker = this.g('marker');

  override refresh(): void {
    write(this.title, followTitle('公众号'));
    show(this.picture, sharedPictureOf(Switch.CommunityImages, 2));
    write(this.desc, linesOf(Switch.OfficialAccountDesc));
    write(this.note, textOf(Switch.OfficialAccountNote));
    show(this.qrCode, sharedPictureOf(Switch.CommunityQrImages, 1));
    this.menuHint.active = isOn(Switch.OfficialAccountAltLayout);
    this.prize.active = !this.menuHint.active;
    if (this.prize.active) this.rewards.things = followRewards(Followed.Account);
    else this.placeMarker();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(engine, 'resize', this.placeMarker);
  }

  private placeMarker(): void {
    const { width, height } = engine.screen.visible;
    const top = (720 / width) * height - DeviceInfo.Ins.topInset + MENU;
    this.marker.y = this.menuHint.toLocal({ x: 0, y: top }).y;
  }
}
