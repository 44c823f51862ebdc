import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import type { ProgressBar } from '../../engine/components/ProgressBar';
import { field } from '../../engine/fields';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { RollNumberLabel } from '../../ui/widgets/RollNumberLabel';
import type { ShownAttr } from '../randomAttr';
import { ToyChoiceSlotItem } from './ToyChoiceSlotItem';

/** An attribute that the player can choose to be refined, and how far it has come. */
@RegisterClass('ToyRefineAttrItem')
export class ToyRefineAttrItem extends ToyChoiceSlotItem {
  declare valueLabel: RollNumberLabel;
  @field bar!: ProgressBar;
  @field percentLabel!: Label;
  /** What the number is of. */
  private attrId = 0;

  override onRefresh(): void {
    super.onRefresh();
    this.bar.node.active = this.data.attr !== undefined;
  }

  protected override showValue({ attrId, fullness }: ShownAttr): void {
    if (attrId !== this.attrId) this.valueLabel.clear();
    this.attrId = attrId;
    this.valueLabel.suffix = EntityConfigUtil.attrSuffix(attrId);
    this.valueLabel.value = this.data.attr!.attrValue / 100;
    this.bar.progress = fullness;
    this.percentLabel.string = fullness < 1 ? `${Math.floor(fullness * 100)}%` : 'MAX';
  }
}
