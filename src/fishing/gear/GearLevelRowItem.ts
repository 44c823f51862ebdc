import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';

export interface GearLevelRow {
  /** 0 stands out, and every other row from there on has a stripe. */
  index: number;
  name: string;
  now: string;
  /** Nothing at the last level. */
  next?: string;
  /** What is now stands where the next value would. */
  centred?: boolean;
}

const HEAD = Color.fromHex('#e05400');

/** A line of the comparison of two levels of a jar. */
@RegisterClass('GearLevelRowItem')
export class GearLevelRowItem extends BaseItem<GearLevelRow> {
  @field stripe!: Node;
  @field arrow!: Node;
  @field nameLabel!: Label;
  @field nowLabel!: Label;
  @field nextLabel!: Label;
  /** Of what is now, as the prefab has it. */
  private usualX?: number;

  override onRefresh(): void {
    const { index, name, now, next = '', centred } = this.data;
    const { nameLabel, nowLabel, nextLabel } = this;
    this.stripe.active = index % 2 === 0;
    for (const { node } of [nameLabel, nowLabel]) node.color = index > 0 ? Color.WHITE : HEAD;
    nameLabel.string = name;
    nowLabel.string = now;
    nextLabel.string = next;
    this.arrow.active = next !== '';
    this.usualX ??= nowLabel.node.x;
    nowLabel.node.x = centred ? nextLabel.node.x : this.usualX;
  }
}
