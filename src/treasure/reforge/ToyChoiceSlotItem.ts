import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { type ToySlot, ToySlotItem } from './ToySlotItem';

export interface ChoiceSlot extends ToySlot {
  canChoose: boolean;
  isChosen: boolean;
}

/** A slot that the player may tick. */
@RegisterClass('ToyChoiceSlotItem')
export class ToyChoiceSlotItem extends ToySlotItem<ChoiceSlot> {
  @field box!: Node;
  @field tick!: Node;

  override onRefresh(): void {
    super.onRefresh();
    this.box.active = this.data.canChoose;
    this.tick.active = this.data.isChosen;
  }
}
