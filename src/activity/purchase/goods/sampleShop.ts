import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { sampleGoods } from '../../../player/recharge/sampleGoods';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import type { GoodsData, LimitedGoods } from './limitedGoods';
import { dailyPacks } from './samplePacks';

/** One pack is sold out. */
export function sampleShop(actId: number, packs: readonly LimitedGoods[] = dailyPacks): ActArgs {
  samplePrices();
  return sampleAct(actId, packs, { giftL: [{ code: 2, times: 1 }] } satisfies GoodsData);
}

export function samplePrices(): void {
  const prices = [6, 30, 68, 98, 128, 328, 648];
  PayGoodsModule.Ins.setPayList({ list: prices.map(price => sampleGoods({ code_id: 1000 + price, price })) });
}
