/*
 * Adds a mark to the hero cell of the formation's pick list, switched by the `isChosen` of its
 * data.
 */
import type { TeamPosData } from '../../battle/formation/board/TeamPosItem';
import { HeroPickItem } from '../../battle/formation/pick/HeroPickItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';

export interface HeroChoice extends TeamPosData {
  isChosen: boolean;
}

/** A hero in a list in which the chosen ones are marked. */
@RegisterClass('HeroChoiceItem')
export class HeroChoiceItem extends HeroPickItem {
  @field chosenMark!: Node;

  override onRefresh(): void {
    super.onRefresh();
    // Set both ways, so a cell that is given another hero also loses the mark.
    this.chosenMark.active = (this.data as HeroChoice).isChosen;
  }
}
