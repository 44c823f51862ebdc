import { RegisterClass } from '../../core/base/RegisterClass';
import { listOf } from '../../core/base/readJson';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { GoodsState } from '../../data/GoodsState';
import { PayGoodsModule } from '../../player/recharge/PayGoodsModule';
import { sampleGoods } from '../../player/recharge/sampleGoods';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { sampleArgs } from '../../ui/view/samples';
import { buy } from '../buy';
import type { ActArgs } from '../view/ActWindow';
import { BaseActPopup } from '../view/BaseActPopup';
import { sampleAct } from '../view/sampleAct';
import type { GrowthGiftRow } from './GrowthGiftRow';
import { boughtCount, type GrowthConfig, type GrowthData, type GrowthGift, giftState } from './growth';
import { sampleGrowth } from './sampleGrowth';

/** Gifts that an activity sells to those whose score is high enough. */
@RegisterClass('ActGrowthGiftPopup')
export class ActGrowthGiftPopup extends BaseActPopup<GrowthConfig, GrowthData> {
  readonly list = this.c('list', ScrollListView<GrowthGiftRow>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const data = this.data ?? {};
    const rows = listOf(this.info?.config?.gifts).map(gift => {
      const { id, name = '礼包名字', limit, unlockScore, rewards, productId } = gift;
      const status = giftState(gift, data);
      return {
        id,
        title: `${name}  限购：${boughtCount(gift, data)}/${limit}`,
        tip: status === GoodsState.UNFINISHED ? `成长值${unlockScore}解锁` : '',
        rewards,
        status,
        btnText: PayGoodsModule.Ins.priceText(productId),
        btnFunc: () => this.onBuy(gift),
      };
    });
    this.list.updateItems(rows.sort((a, b) => a.status - b.status || a.id - b.id));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private onBuy(gift: GrowthGift): void {
    const { id: code, productId, rewards: reward } = gift;
    const state = giftState(gift, this.data ?? {});
    if (state === GoodsState.CANGET) buy(this.code, productId, { code, productName: this.info?.extra, reward });
    else toast.show(state === GoodsState.RECEIVED ? '已购买' : '未达成');
  }
}

sampleArgs(ActGrowthGiftPopup, () => {
  PayGoodsModule.Ins.setPayList({ list: [6, 30, 68].map(price => sampleGoods({ code_id: 1000 + price, price })) });
  return sampleAct(...sampleGrowth);
});
