import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import type { ShopArgs } from './ShopEntry';
import { ShopModule } from './ShopModule';
import { ShopModuleEventType } from './ShopModuleEventType';
import { ShopType } from './ShopType';
import type { ShopWareItem } from './ShopWareItem';
import { fillSampleShops } from './sampleShops';
import { showWares } from './showWares';
import { waresOf } from './wares';

/** The shop by the water: it sells by the ten. */
@RegisterClass('ShopExchangePopup')
export class ShopExchangePopup extends PopupView<ShopArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly currencies = this.c('currencies', CostList);
  readonly wares = this.c('wares', ScrollListView<ShopWareItem>);
  protected readonly add10: boolean = true;

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(ShopModule.Ins, ShopModuleEventType.GoodsUpdated, (_, [{ shopType }]: [ShopArgs]) => {
      if (shopType === this.args.shopType) this.refresh();
    });
  }

  override refresh(): void {
    const shop = ShopModule.Ins.getShop(this.args.shopType);
    const wares = shop ? waresOf(shop) : [];
    showWares(
      this.wares,
      this.currencies,
      wares.map(ware => ({ ...ware, add10: this.add10 })),
    );
  }
}

sampleArgs(ShopExchangePopup, () => {
  fillSampleShops();
  return { shopType: ShopType.Fishing };
});
