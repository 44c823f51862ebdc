import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import type { ShopAutoBuyItem } from './ShopAutoBuyItem';
import type { ShopArgs } from './ShopEntry';
import { ShopItemTable } from './ShopItemTable';
import { ShopModule } from './ShopModule';
import { ShopType } from './ShopType';
import { ShopWareTable } from './ShopWareTable';
import { fillSampleShops } from './sampleShops';

/** The player chooses among everything that a shop may ever offer what it sells them by itself. */
@RegisterClass('ShopAutoBuyPopup')
export class ShopAutoBuyPopup extends PopupView<ShopArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  readonly goods = this.c('goods', ScrollListView<ShopAutoBuyItem>);
  private readonly cancelBtn = this.c('cancelBtn', ColorBtn);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  override onOpen({ shopType }: ShopArgs): void {
    const chosen = ShopModule.Ins.getShop(shopType)?.autoBuy?.goodsIds ?? [];
    this.goods.items = ShopWareTable.store
      .getValues()
      .toArray()
      .filter(ware => ware.shopType === shopType)
      .flatMap(({ id }) => ShopItemTable.get(id) ?? [])
      .sort((a, b) => a.id - b.id)
      .map((row, index) => ({
        row,
        isChosen: chosen.includes(row.id),
        onToggle: isChosen => this.goods.setItem(index, { ...this.goods.items[index]!, isChosen }),
      }));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.cancelBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, this.confirm);
  }

  /** Whoever chooses something wants it bought. Switched on first, the shop would sell what was chosen before. */
  private confirm(): void {
    const { shopType } = this.args;
    const { Ins: shops } = ShopModule;
    const chosen = this.goods.items.flatMap(goods => (goods?.isChosen ? goods.row.id : []));
    this.close();
    if (!this.goods.items.length) return;
    const { enabled } = shops.getShop(shopType)?.autoBuy ?? {};
    shops.setAutoBuyList(shopType, chosen);
    if (!enabled) shops.setAutoBuy(shopType, true);
  }
}

sampleArgs(ShopAutoBuyPopup, () => {
  fillSampleShops();
  return { shopType: ShopType.BlackMarket };
});
