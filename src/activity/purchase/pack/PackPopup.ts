import { TouchEventType } from '../../../core/events/TouchEventType';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { BtnColor } from '../../../data/BtnColor';
import type { Label } from '../../../engine/components/Label';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { ActModule } from '../../ActModule';
import { buy } from '../../buy';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { livePacks, type Pack } from './PackAct';

/** Sells a single pack, and closes when there is none. `packOffer` makes the nodes. */
export abstract class PackPopup<P extends Pack = Pack, Args extends ActArgs = ActArgs> extends BaseActPopup<
  unknown,
  object,
  Args
> {
  readonly rewards = this.c('rewards', ItemGrid);
  readonly btn_buy = this.c('btn_buy', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private pack?: P;

  override refresh(args?: Args): void {
    super.refresh(args);
    this.pack = this.choose(livePacks<P>(this.code));
    if (this.pack) this.showPack(this.pack, PayGoodsModule.Ins.priceText(this.pack.goodsId));
    else this.close();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.btn_buy, TouchEventType.Click, this.onBuy);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  /** Of those that are on offer. */
  protected choose([first]: readonly P[]): P | undefined {
    return first;
  }

  /** The price is empty until the goods are known. */
  protected showPack({ rewards }: P, price: string): void {
    this.rewards.things = rewards;
    this.btn_buy.string = price || '找不到商品信息';
    this.btn_buy.color = price ? BtnColor.GREEN : BtnColor.GRAY;
  }

  /** Until the first pack's time is over. */
  protected showTime(label: Label): void {
    const textOf = (left: number) => TimeMgr.Ins.formatDuration(left);
    this.countdown.until(ActModule.Ins.getEndTime(this.code), label, textOf, () => this.refresh());
  }

  private onBuy(): void {
    const { code, goodsId, rewards: reward } = this.pack!;
    buy(this.code, goodsId, { code, productName: this.info?.extra, reward });
  }
}
