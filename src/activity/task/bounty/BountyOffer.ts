import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid, type Things } from '../../../ui/common/item/ItemGrid';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import type { BountyConfig, BountyData } from './bounties';

/** Opens by itself to tell of a bounty, and leads there. */
export abstract class BountyOffer<Config extends BountyConfig> extends BaseActPopup<Config, BountyData> {
  private readonly timeLeft = this.c('lb_time', GameLabel);
  private readonly things = this.c('things', ItemGrid);
  readonly goBtn = this.c('btn_go', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly flash = this.c('flash', SpinePlayer);

  /** What the player can get. */
  protected abstract thingsIn(config: Config): Things;

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    if (this.info) this.flash.playIntro();
    else toast.show('活动未开启');
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { config } = this.info ?? {};
    if (!config) return;
    this.countdown.start(this.code, this.timeLeft, left => TimeMgr.Ins.formatCountdown(left));
    this.things.things = this.thingsIn(config);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.goBtn, TouchEventType.Click, () => {
      this.close();
      ActModule.Ins.openAct(this.code);
    });
  }
}
