import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { UIMgr } from '../../ui/view/UIMgr';
import { BagModule } from '../BagModule';
import { ItemData } from '../item/ItemData';
import { ShopBuyPopup } from './ShopBuyPopup';
import { ShopModule } from './ShopModule';
import { ShopType } from './ShopType';
import { discountOf, discountText, type Ware } from './wares';

/** Something on a shop's shelf, with its price. */
@RegisterClass('ShopWareItem')
export class ShopWareItem extends BaseComponent {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  @field buyBtn!: ColorCostBtn;
  /** Shown with a reduced price. */
  @field discount!: Node;
  @field discountLabel!: Label;
  /** Shines behind some goods. */
  @field effect!: Node;
  index = 0;
  private _data?: Ware;

  get data(): Ware | undefined {
    return this._data;
  }

  set data(ware: Ware | undefined) {
    this._data = ware;
    this.refresh();
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.buyBtn, TouchEventType.Click, this.buy);
    this.refresh();
  }

  private refresh(): void {
    if (!this._data || !this.isLive) return;
    const { row } = this._data;
    const thing = row.reward?.entites.first();
    const isLeft = this.leftNum > 0;
    this.icon.loader = thing;
    this.icon.node.opacity = isLeft ? 255 : 110;
    this.nameLabel.string = row.name;
    this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityColor(thing?.quality ?? 0));
    this.buyBtn.string = isLeft ? '兑 换' : '已兑换';
    this.buyBtn.color = isLeft ? BtnColor.CLAIM : BtnColor.GRAY;
    const price = row.costList?.entites.first();
    this.buyBtn.cost = price && { kind: price.kind, code: price.code, num: price.num };
    this.discountLabel.string = discountText(discountOf(row));
    this.discount.active = this.discountLabel.string !== '';
    this.effect.active = isLeft && row.effect > 0;
  }

  /** How many the player may still buy. A skin that they have is of no use a second time. */
  private get leftNum(): number {
    const { row, buyNum } = this._data!;
    const thing = row.reward?.entites.first();
    const isOwned = thing instanceof ItemData && BagModule.Ins.isSkinOwned(thing);
    return isOwned ? 0 : ShopModule.Ins.getLimit(row.id) - buyNum;
  }

  private buy(): void {
    if (!this._data) return;
    const { leftNum } = this;
    const { row, shopType, grid, add10 } = this._data;
    if (leftNum <= 0) {
      toast.show('无法继续兑换');
      return;
    }
    if (row.costList?.checkCost(true) === false) return;
    const layer = shopType === ShopType.VoidTower ? ViewLayerType.Tooltip : ViewLayerType.Window;
    UIMgr.Ins.open(ShopBuyPopup, layer, { id: row.id, type: shopType, grid, add10, leftNum });
  }
}
