import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';

/** A final reward that the player may choose. */
export interface FinalRewardRow {
  id: number;
  rewards: readonly Thing[];
  /** How often it has been won, and can be. */
  key: number;
  max: number;
  chosen: boolean;
  btnFunc(row: FinalRewardRow): void;
}

const [LEFT, NONE_LEFT] = ['#fcffaa', '#ff666c'].map(color => Color.fromHex(color));

@RegisterClass('FloorFinalRewardItem')
export class FloorFinalRewardItem extends BaseItem<FinalRewardRow> {
  @field icon!: ItemIcon;
  @field left!: Label;
  @field limit!: Label;
  @field mark!: Node;

  override onRefresh(): void {
    const { rewards, key, max, chosen } = this.data;
    const [[kind, code, num] = [0, 0, 0]] = rewards;
    this.icon.data = { kind, code, num };
    this.left.string = String(max - key);
    this.left.node.color = key < max ? LEFT! : NONE_LEFT!;
    this.limit.string = `/${max}`;
    this.mark.active = chosen;
  }

  override onTouch(): void {
    this.data.btnFunc(this.data);
  }
}
