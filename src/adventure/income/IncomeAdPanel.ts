import { ActModule } from '../../activity/ActModule';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { TimeMgr } from '../../core/time/TimeMgr';
import { AdPlacement, type AdRequest } from '../../platform/AdPlacement';
import { SDKEventType } from '../../platform/SDKEventType';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RiskModule } from '../RiskModule';
import { RiskProxy } from '../RiskProxy';
import { incomeConfig } from './incomeConfig';

/** Activities: the card that spares its owner adverts, and where it is sold. */
const AD_FREE = 9;
const AD_FREE_SHOP = 92;

/** Some hours of income at once, for an advert. */
export class IncomeAdPanel extends NodePanel {
  private readonly lb_offer = this.c('lb_offer', GameLabel);
  private readonly adBtn = this.c('adBtn', ColorBtn);
  private readonly lb_pause = this.c('lb_pause', GameLabel);
  private readonly lb_card = this.g('lb_card');

  protected override onShow(): void {
    this.listen(this.adBtn, TouchEventType.Click, this.watch);
    this.listen(this.lb_card, 'touch-end', () => ActModule.Ins.openAct(AD_FREE_SHOP));
    this.listen(SDKMgr.Ins, SDKEventType.AdReward, (_: SDKMgr, [{ slotKey }]: [AdRequest]) => {
      if (slotKey === AdPlacement.HangupIncome) RiskProxy.Ins.adCollect();
    });
  }

  override refresh(): void {
    this.lb_offer.string = `立刻领取${Math.floor(incomeConfig('adIncome') / 3600)}小时收益`;
    this.adBtn.string = `次数(${this.left}/${incomeConfig('adLimit')})`;
    this.lb_card.active = ActModule.Ins.isOpen(AD_FREE);
    this.showPause();
  }

  /** Each second. */
  showPause(): void {
    const { pause } = this;
    this.adBtn.isGrey = pause > 0;
    this.lb_pause.node.active = pause > 0;
    if (pause > 0) this.lb_pause.string = `${TimeMgr.Ins.formatCountdown(pause)}后可继续观看`;
  }

  /** Adverts that the player can still watch today. */
  private get left(): number {
    return incomeConfig('adLimit') - (RiskModule.Ins.boostInfo?.adCount ?? 0);
  }

  /** Seconds until the next one. */
  private get pause(): number {
    return (RiskModule.Ins.boostInfo?.adDt ?? 0) + incomeConfig('adPause') - TimeMgr.Ins.serverTime();
  }

  private watch(): void {
    if (this.pause > 0) toast.show('广告冷却中，请稍后再来');
    else if (this.left <= 0) toast.show('今日次数已用完');
    else if (ActModule.Ins.adFreeActive) RiskProxy.Ins.adCollect();
    else SDKMgr.Ins.sdk.playAds({ slotKey: AdPlacement.HangupIncome });
  }
}
