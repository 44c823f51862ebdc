import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { BtnColor } from '../../../data/BtnColor';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { buy } from '../../buy';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import type { Pack } from './PackAct';

/** Shows a pack, and sells it. */
export abstract class PackPopup<P extends Pack = Pack, Args extends ActArgs = ActArgs> extends BaseActPopup<
  unknown,
  object,
  Args
> {
  readonly rewards = this.c('rewards', ItemGrid);
  readonly btn_buy = this.c('btn_buy', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  /** The one that is shown. */
  protected abstract get pack(): P | undefined;

  protected override onShow(): void {
    super.onShow();
    this.listen(this.btn_buy, TouchEventType.Click, this.onBuy);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  protected showPack({ goodsId, rewards }: P): void {
    const price = PayGoodsModule.Ins.priceText(goodsId);
    this.rewards.things = rewards;
    this.btn_buy.string = price || '找不到商品信息';
    this.btn_buy.color = price ? BtnColor.GREEN : BtnColor.GRAY;
  }

  /** What the server wants to know of the purchase. */
  protected buyPack({ code, goodsId, rewards: reward }: P): void {
    buy(this.code, goodsId, { code, productName: this.info?.extra, reward });
  }

  private onBuy(): void {
    const { pack } = this;
    if (pack && pack.end > TimeMgr.Ins.serverTime()) this.buyPack(pack);
    else toast.show('活动已结束');
  }
}
