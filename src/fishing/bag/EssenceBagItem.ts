import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { Fish } from '../../net/records/Fish';
import { BaseItem } from '../../ui/list/BaseItem';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import type { EssenceInfoItem } from '../gear/EssenceInfoItem';

interface BagSpirit {
  fish: Fish;
  isChosen: boolean;
  choose(): void;
}

@RegisterClass('EssenceBagItem')
export class EssenceBagItem extends BaseItem<BagSpirit> {
  @field info!: EssenceInfoItem;
  @field chosenMark!: Node;
  @field button!: ScaleButton;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, () => this.data.choose());
  }

  override onRefresh(): void {
    this.info.fish = this.data.fish;
    this.chosenMark.active = this.data.isChosen;
  }
}
