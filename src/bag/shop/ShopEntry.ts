import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import { UIMgr } from '../../ui/view/UIMgr';
import { ShopItemTable } from './ShopItemTable';
import { ShopModule } from './ShopModule';
import { ShopTable } from './ShopTable';
import { ShopType } from './ShopType';

export interface ShopArgs {
  shopType: ShopType;
}

/** The way into every shop: `ShopEntry.Ins.open({ shopType: ShopType.Destiny })`. */
@RegisterClass('ShopEntry')
export class ShopEntry {
  static get Ins() {
    return single(ShopEntry);
  }

  /** As soon as its goods are there. */
  open(args: ShopArgs): void {
    const { shopType } = args;
    if (!shopType) return;
    ShopModule.Ins.requestShop(shopType, () => {
      if (!ShopTable.get(shopType)) return;
      const view = shopType === ShopType.Fishing ? 'ShopExchangePopup' : 'ShopView';
      UIMgr.Ins.open(view, ViewLayerType.Window, args);
    });
  }

  /** Offers the player that many of the goods, from whichever shop has them. */
  openGoods(goodsId: number, num = 1): void {
    const goodsRow = ShopItemTable.get(goodsId);
    if (!goodsRow) return;
    const { kind: type, costList } = goodsRow;
    ShopModule.Ins.requestShop(type, () => {
      const goods = ShopModule.Ins.goodsRecords.find(({ id }) => id === goodsId);
      if (!goods) {
        toast.show('暂时无法兑换');
        return;
      }
      const costs = costList?.entites.toArray() ?? [];
      UIMgr.Ins.open('ShopBuyPopup', ViewLayerType.Window, {
        goodsRow,
        type,
        costs,
        id: goodsId,
        grid: goods.grid,
        buyNum: num,
      });
    });
  }
}
