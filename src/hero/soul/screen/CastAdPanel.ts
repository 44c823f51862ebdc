import { ActModule } from '../../../activity/ActModule';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { Switch } from '../../../data/SwitchKey';
import { AdPlacement, type AdRequest } from '../../../platform/AdPlacement';
import { SDKEventType } from '../../../platform/SDKEventType';
import { SDKMgr } from '../../../platform/SDKMgr';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { SoulCastModule } from '../SoulCastModule';
import { SoulCastProxy } from '../SoulCastProxy';
import { soulCastConfig } from '../soulCastConfig';

/** Some hours of casting at once, for an advert. */
export class CastAdPanel extends NodePanel {
  private readonly adBtn = this.c('adBtn', ColorBtn);
  private readonly lb_offer = this.c('lb_offer', GameLabel);
  private readonly lb_card = this.g('lb_card');

  protected override onShow(): void {
    this.listen(this.adBtn, TouchEventType.Click, this.watch);
    this.listen(this.lb_card, 'touch-end', () => ActModule.Ins.openAct(EATYE.Act92));
    this.listen(SDKMgr.Ins, SDKEventType.AdReward, (_: SDKMgr, [{ slotKey }]: [AdRequest]) => {
      if (slotKey === AdPlacement.SoulCast) SoulCastProxy.Ins.sendWatchAd();
    });
    this.everySecond(() => this.showPause());
  }

  /** The player can watch one more today. */
  get isOffered(): boolean {
    return Number(SDKMgr.Ins.getSwitch(Switch.AdOpen, 0)) === 1 && this.left > 0;
  }

  override refresh(): void {
    this.adBtn.string = `观看(${this.left}/${soulCastConfig.adLimit()})`;
    this.lb_card.active = ActModule.Ins.isOpen(EATYE.Act9);
    this.showPause();
  }

  private showPause(): void {
    const { pause } = this;
    const offer = `加速${Math.floor(soulCastConfig.adSeconds() / 3600)}小时`;
    this.adBtn.isGrey = pause > 0;
    this.lb_offer.string = pause > 0 ? `${TimeMgr.Ins.formatHMS(pause).slice(3)}后可观看` : offer;
  }

  /** Adverts that the player can still watch today. */
  private get left(): number {
    return soulCastConfig.adLimit() - (SoulCastModule.Ins.getInfo()?.adCount ?? 0);
  }

  /** Seconds until the next one. */
  private get pause(): number {
    const { lastAdTime = 0 } = SoulCastModule.Ins.getInfo() ?? {};
    return lastAdTime + soulCastConfig.adPause() - TimeMgr.Ins.serverTime();
  }

  private watch(): void {
    if (this.pause > 0) toast.show('广告冷却中，请稍后再来');
    else if (this.left <= 0) toast.show('今日次数已用完');
    else if (ActModule.Ins.adFreeActive) SoulCastProxy.Ins.sendWatchAd();
    else SDKMgr.Ins.sdk.playAds({ slotKey: AdPlacement.SoulCast });
  }
}
