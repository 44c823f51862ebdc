import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { DAY } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { MainStateEventType } from '../../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../../ui/state/MainStateMgr';
import { sampleArgs } from '../../../ui/view/samples';
import { ActModule } from '../../ActModule';
import { buy } from '../../buy';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import type { ActDailyClaimDayItem } from './ActDailyClaimDayItem';
import {
  type ClaimPackConfig,
  type ClaimPackData,
  daysOf,
  isPackUsedUp,
  type PackClaim,
  packDayState,
} from './claimPack';
import { sampleClaimPack } from './sampleClaimPack';

/** The first thing that players buy: it pays out on three days. */
@RegisterClass('ActDailyClaimPackPopup')
export class ActDailyClaimPackPopup extends BaseActPopup<ClaimPackConfig, ClaimPackData> {
  readonly days = this.c('days', LayoutListView<ActDailyClaimDayItem>);
  readonly buyBtn = this.c('buyBtn', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  private get isBought(): boolean {
    return Boolean(this.data?.lDt);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const now = TimeMgr.Ins.serverTime();
    const days = daysOf(this.info?.config);
    const states = days.map(([day]) => packDayState(day, now, this.data ?? {}));
    const next = states.indexOf(GoodsState.CANGET);
    this.days.items = days.map((day, i) => ({
      day,
      status: states[i]!,
      isNext: i === next,
      claim: () => this.act<PackClaim>({ day: day[0] }),
    }));
    const price = !this.isBought && PayGoodsModule.Ins.priceText(this.info?.config?.[0] ?? 0);
    this.buyBtn.color = price ? BtnColor.YELLOW : BtnColor.GRAY;
    this.buyBtn.string = price || (this.isBought ? '已购买' : '购买');
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.buyBtn, TouchEventType.Click, this.onClickBuyOnce);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(MainStateMgr.Ins, MainStateEventType.RewardPopupClosed, () => {
      if (isPackUsedUp(this.data ?? {})) this.close();
      else this.refresh(); // another day may have begun
    });
  }

  /** Who has paid is offered more: the first time that they leave, and when all is claimed. */
  override close(): void {
    super.close();
    if (!this.isBought) return;
    if (isPackUsedUp(this.data!)) ActModule.Ins.openAct(EATYE.Act2);
    else ActModule.Ins.openOnce(EATYE.Act2, () => ({ of: 'firstPack' }));
  }

  private onClickBuyOnce(): void {
    const [goodsId = 0, reward] = this.info?.config ?? [];
    if (this.isBought) toast.show('已购买');
    else buy(this.code, goodsId, { code: 1, productName: this.info?.extra, reward });
  }
}

sampleArgs(ActDailyClaimPackPopup, () => {
  samplePrices();
  const lDt = TimeMgr.Ins.serverTime() - 1.5 * DAY;
  return sampleAct(EATYE.Act345, sampleClaimPack, { lDt, day1Claimed: true } satisfies ClaimPackData);
});
