import { ActModule } from '../../activity/ActModule';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { TimeMgr } from '../../core/time/TimeMgr';
import { EATYE } from '../../data/EATYE';
import { AdPlacement, type AdRequest } from '../../platform/AdPlacement';
import { SDKEventType } from '../../platform/SDKEventType';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { TipsDialogArgs } from '../../ui/common/dialog/CommonTipsDialog';
import { NodePanel } from '../../ui/view/NodePanel';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { RiskProxy } from '../RiskProxy';
import { TurretTable } from '../TurretTable';
import { boostAds } from './boostAds';

/** The card that spares its owner adverts. */
const AD_FREE = 9;

/** A boost at once, for an advert. */
export class BoostAdPanel extends NodePanel {
  private readonly lb_offer = this.c('lb_offer', GameLabel);
  private readonly adBtn = this.c('adBtn', ColorBtn);
  private readonly lb_pause = this.c('lb_pause', GameLabel);
  private readonly lb_card = this.g('lb_card');

  /** `start` makes sure that the player wants to lose the boost that runs. */
  constructor(private readonly start: (code: number, run: () => void, question: Partial<TipsDialogArgs>) => void) {
    super();
  }

  protected override onShow(): void {
    this.listen(this.adBtn, TouchEventType.Click, this.watch);
    this.listen(this.lb_card, 'touch-end', showCards);
    this.listen(SDKMgr.Ins, SDKEventType.AdReward, (_: SDKMgr, [{ slotKey }]: [AdRequest]) => {
      if (slotKey === AdPlacement.Boost) RiskProxy.Ins.adBoost();
    });
    this.everySecond(() => this.showPause());
  }

  override refresh(): void {
    const { code = 0, times = 0 } = boostAds.reward ?? {};
    const item = TurretTable.get(code)?.cost?.entites.first();
    this.lb_offer.string = item ? `立即获得并使用${item.num * times}个${item.name}` : '';
    this.adBtn.string = timesLeft();
    this.lb_card.active = ActModule.Ins.isOpen(AD_FREE);
    this.showPause();
  }

  private showPause(): void {
    const { pause } = boostAds;
    this.adBtn.isGrey = pause > 0;
    this.lb_pause.node.active = pause > 0;
    if (pause > 0) this.lb_pause.string = `${TimeMgr.Ins.formatCountdown(pause)}后可继续观看`;
  }

  private watch(): void {
    const { reward } = boostAds;
    if (boostAds.pause > 0) toast.show('广告冷却中，请稍后再来');
    else if (boostAds.left <= 0) toast.show('今日次数已用完');
    else if (reward) {
      const adInfo = { btn_lb: timesLeft(), nextAdTime: 0 };
      this.start(reward.code, () => boostAds.watch(), { adInfo, noOKBtn: true, onAdsLabel: showCards });
    }
  }
}

const timesLeft = () => `次数(${boostAds.left}/${boostAds.limit})`;

/** Where the one is sold that spares adverts. */
const showCards = () => ActModule.Ins.openAct(EATYE.Act92);
