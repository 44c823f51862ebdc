import { BagModule } from '../../../bag/BagModule';
import { ItemData } from '../../../bag/item/ItemData';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { BtnColor } from '../../../data/BtnColor';
import { GoodsState } from '../../../data/GoodsState';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { toRecords } from '../../../ui/common/item/ItemGrid';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import type { ExchangeShopRow } from '../../purchase/goods/exchangeRows';

/** From here on nobody counts. */
const NO_LIMIT = 9999;

/** Something for a price in things. A look that the player has already is grey. */
@RegisterClass('ActExchangeItem')
export class ActExchangeItem extends BaseItem<ExchangeShopRow> {
  @field icon!: ItemIcon;
  @field titleLabel!: Label;
  @field btn!: ColorCostBtn;
  @field limitLb?: Label;

  private get isOwned(): boolean {
    const thing = this.icon.loader;
    return thing instanceof ItemData && BagModule.Ins.isSkinOwned(thing);
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn, TouchEventType.Click, this.exchange);
  }

  override onRefresh(): void {
    const { rewards, ext, status, key = 0, max = 0 } = this.data;
    const canHave = status === GoodsState.CANBUY;
    this.icon.data = toRecords(rewards)[0];
    this.titleLabel.string = this.icon.loader?.name ?? '';
    this.btn.cost = toRecords(ext)[0];
    this.btn.string = canHave ? '兑换' : '已兑换';
    this.btn.color = canHave ? BtnColor.YELLOW : BtnColor.GRAY;
    if (this.limitLb) this.limitLb.string = max >= NO_LIMIT ? '' : `限购:${key}/${max}`;
    NodeUtil.setGrey(this.node, this.isOwned);
  }

  private exchange(): void {
    const { status, ext, btnFunc } = this.data;
    const price = EntityFactory.Ins.create(toRecords(ext)[0]!);
    if (status !== GoodsState.CANBUY) toast.show('已兑换');
    else if (price && price.hasNum < price.num) toast.show(`${price.name}不足`);
    else if (this.isOwned) toast.show('已拥有');
    else btnFunc?.(this.data);
  }
}
