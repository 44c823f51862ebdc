import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { BtnColor } from '../../../data/BtnColor';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { toRecords } from '../../../ui/common/item/ItemGrid';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { ExchangeShopRow } from './exchangeRows';

const ENOUGH = Color.fromHex('#7bf1f8');
const SHORT = Color.fromHex('#ff666c');

/** What it costs, what that brings, and how often it can still be had. `exchangeList` makes the nodes. */
@RegisterClass('ActExchangeCell')
export class ActExchangeCell extends BaseItem<ExchangeShopRow> {
  @field btn_ope!: ColorBtn;
  @field lb_left!: Label;
  @field costItemIcon!: ItemIcon;
  @field lb_cur!: Label;
  @field lb_cost!: Label;
  @field rewardItemIcon!: ItemIcon;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn_ope, TouchEventType.Click, () => this.data.btnFunc?.(this.data));
  }

  override onRefresh(): void {
    const { ext, rewards, key = 0, max = 0 } = this.data;
    const [[kind = 0, code = 0, num = 0] = []] = ext;
    const owned = EntityFactory.Ins.createByType(kind, code)?.hasNum ?? 0;
    this.costItemIcon.data = { kind, code };
    this.lb_cur.string = String(owned);
    this.lb_cur.node.color = owned >= num ? ENOUGH : SHORT;
    this.lb_cost.string = `/${num}`;
    this.rewardItemIcon.data = toRecords(rewards)[0];
    const left = max - key;
    this.lb_left.string = `可兑换${left}次`;
    this.btn_ope.color = left > 0 ? BtnColor.YELLOW : BtnColor.GRAY;
    this.btn_ope.string = left > 0 ? '兑换' : '已兑换';
  }
}
