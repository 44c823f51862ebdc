import { RegisterClass } from '../../core/base/RegisterClass';
import { RedDotKey } from '../../data/RedDotKey';
import { Switch } from '../../data/SwitchKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { GameSprite } from '../../ui/widgets/GameSprite';
import { CommunityPanel } from './CommunityPanel';
import { pictureOf, show } from './communitySwitches';
import { notePosterSeen } from './posterSeen';

/** What the community is told about these days. */
@RegisterClass('CommunityPosterView')
export class CommunityPosterView extends CommunityPanel {
  private readonly picture = this.c('picture', GameSprite);

  override onOpen(): void {
    notePosterSeen();
    RedDotMgr.Ins.refreshDot(RedDotKey.LiveStreamDaily);
  }

  override refresh(): void {
    show(this.picture, pictureOf(Switch.CommunityPosterTab));
  }
}
