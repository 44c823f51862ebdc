import { JsonUtil } from '../../../core/base/JsonUtil';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { toast } from '../../../core/open/toast';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { readEntries } from '../../../net/entity/RewardList';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import type { ItemNeedIcon } from '../../../ui/common/item/ItemNeedIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { NodeUtil } from '../../../ui/widgets/NodeUtil';
import { ShopModule } from '../ShopModule';
import { discountText } from '../wares';

/** From this purchase, counted from 1, up to that one; 0 has no end. */
type Tier = readonly [from: number, to: number, percent: number];

interface TierWare {
  /** In `ShopItemTable`. */
  id: number;
  grid?: number;
  /** JSON: [[kind, code, amount]] */
  reward: string;
  price: string;
  /** JSON: a list of `Tier`. */
  tiers: string;
  /** 1: the discount is shown. */
  discounted: number;
  buyNum?: number;
}

/** Goods whose price changes with the purchases. A tap only tells whether the player could have one more. */
@RegisterClass('ShopTierWareItem')
export class ShopTierWareItem extends BaseItem<TierWare> {
  @field icon!: ItemIcon;
  @field cost!: ItemNeedIcon;
  @field discountLabel!: Label;
  override touchable = true;

  override onRefresh(): void {
    const { reward, discounted } = this.data;
    this.icon.data = readEntries(reward)[0];
    this.cost.data = { triple: this.price };
    this.discountLabel.string = discounted === 1 ? discountText(this.percent) : '';
    NodeUtil.setGrey(this.node, !this.isLeft);
  }

  override onTouch(): void {
    if (this.isLeft) EntityFactory.Ins.checkCost([this.price], true);
    else toast.show('无法继续兑换');
  }

  private get bought(): number {
    const { id, grid, buyNum } = this.data;
    return buyNum ?? ShopModule.Ins.getBoughtNum(id, grid);
  }

  private get isLeft(): boolean {
    return ShopModule.Ins.getLimit(this.data.id) > this.bought;
  }

  private get percent(): number {
    const { bought } = this;
    const tiers = JsonUtil.parse<Tier[]>(this.data.tiers) ?? [];
    const [, , percent = 100] = tiers.find(([from, to]) => bought >= from - 1 && (bought < to || to === 0)) ?? [];
    return percent;
  }

  private get price(): [kind: number, code: number, num: number] {
    const { kind = 0, code = 0, num = 0 } = readEntries(this.data.price)[0] ?? {};
    return [kind, code, (num * this.percent) / 100];
  }
}
