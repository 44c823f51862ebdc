import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { BtnColor } from '../../../data/BtnColor';
import { QualityFrame } from '../../../data/Quality';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { type IntervalRow, isForSale } from './intervals';

/** By quality. */
const nameColors: { readonly [quality: number]: string } = { 2: '#8eefaf', 3: '#9cb9fd', 6: '#ff8f58', 7: '#ffe931' };

@RegisterClass('ActIntervalPrivilegeItem')
export class ActIntervalPrivilegeItem extends BaseItem<{ row: IntervalRow; onPick(row: IntervalRow): void }> {
  @field lb_name!: Label;
  @field lb_cd!: Label;
  @field btn_buy!: ColorCostBtn;
  @field frameImage!: GameSprite;
  @field iconImage!: GameSprite;
  @field lb_desc!: Label;
  @field progressLabel!: Label;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn_buy, TouchEventType.Click, () => this.data.onPick(this.data.row));
  }

  override onRefresh(): void {
    const { row } = this.data;
    const [, seconds, , recharge, icon, quality, name, description = ''] = row.tier;
    const color = nameColors[quality];
    this.lb_name.string = name;
    if (color) this.lb_name.node.color = Color.fromHex(color);
    this.lb_cd.string = `${seconds / 60}分钟`;
    this.lb_desc.string = description;
    this.iconImage.source = ResPath.extPath('interval', icon);
    this.frameImage.source = QualityFrame[quality] ?? '';
    const isByRecharge = recharge > 0 && !row.cost && !row.isUnlocked;
    this.progressLabel.string = isByRecharge ? `累充额度:${row.paid}/${recharge}` : '';
    this.showButton(row);
  }

  private showButton(row: IntervalRow): void {
    const [text, color] = buttonOf(row);
    const [kind = 0, code = 0, num = 0] = row.cost ?? [];
    this.btn_buy.color = color;
    this.btn_buy.string = text;
    this.btn_buy.cost = !row.isUnlocked && isForSale(row) ? { kind, code, num } : undefined;
  }
}

function buttonOf(row: IntervalRow): readonly [text: string, color: BtnColor] {
  if (row.isBest) return ['正在使用', BtnColor.YELLOW];
  if (row.isUnlocked) return ['已激活', BtnColor.GREEN];
  return isForSale(row) ? ['', BtnColor.YELLOW] : ['未激活', BtnColor.GRAY];
}
