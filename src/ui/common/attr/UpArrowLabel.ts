import { RegisterClass } from '../../../core/base/RegisterClass';
import { NumFormat } from '../../../core/text/NumFormat';
import type { Label } from '../../../engine/components/Label';
import type { Sprite } from '../../../engine/components/Sprite';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { BaseItem } from '../../list/BaseItem';
import type { RollNumberLabel } from '../../widgets/RollNumberLabel';

/** Numbers are given as the player reads them. */
export interface RiseRow {
  name?: string;
  leftAttr?: number;
  leftSuffix?: string;
  /** `NO_RISE` shows only what was. */
  rightAttr?: number;
  rightSuffix?: string;
  /** 12.3万 */
  useNumFormat?: boolean;
  showBackground?: boolean;
  /** Where name and old number stand, if not as in the prefab. */
  nameX?: number;
  leftX?: number;
}

export const NO_RISE = -1;

/** What something was and what it has become: "攻击： 120 → 150 ↑". It fills what the prefab has of these. */
@RegisterClass('UpArrowLabel')
export class UpArrowLabel extends BaseItem<RiseRow> {
  @field nameLabel?: Label;
  @field leftLabel?: Label;
  @field rightLabel?: RollNumberLabel;
  /** Between the numbers. */
  @field arrow?: Node;
  /** Marks a rise. */
  @field upArrow?: Node;
  @field background?: Sprite;
  /** As the prefab has them: a cell is used again for other rows. */
  private places?: { nameX: number; leftX: number };

  setData(row: RiseRow | undefined): void {
    this.data = row;
  }

  override onRefresh(): void {
    const { nameLabel, leftLabel, rightLabel, arrow, upArrow, background } = this;
    const { name = '', leftAttr = 0, leftSuffix = '', rightAttr = 0, useNumFormat, showBackground } = this.data;
    this.places ??= { nameX: nameLabel?.node.x ?? 0, leftX: leftLabel?.node.x ?? 0 };
    const { nameX = this.places.nameX, leftX = this.places.leftX } = this.data;
    if (nameLabel) {
      nameLabel.string = name;
      nameLabel.node.x = nameX;
    }
    if (leftLabel) {
      leftLabel.string = (useNumFormat ? NumFormat.formatNum(leftAttr) : leftAttr) + leftSuffix;
      leftLabel.node.x = leftX;
    }
    const hasChanged = rightAttr !== NO_RISE;
    if (rightLabel) {
      rightLabel.node.active = hasChanged;
      if (hasChanged) this.showNew(rightLabel);
    }
    if (arrow) arrow.active = hasChanged;
    if (upArrow) upArrow.active = leftAttr < rightAttr;
    if (background) background.enabled = showBackground === true;
  }

  /** A number that isn't shortened rolls up from the old one. */
  private showNew(label: RollNumberLabel): void {
    const { leftAttr = 0, rightAttr = 0, rightSuffix = '', useNumFormat } = this.data;
    label.clear();
    if (useNumFormat) {
      NumFormat.formatNumParts(rightAttr, label);
      label.suffix += rightSuffix;
    } else {
      label.suffix = rightSuffix;
      label.value = leftAttr;
      label.value = rightAttr;
    }
  }
}
