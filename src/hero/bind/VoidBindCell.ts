import { type TeamPosData, TeamPosItem } from '../../battle/formation/board/TeamPosItem';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';

/** Whom a void hero could be bound to. */
export interface VoidPartner extends TeamPosData {
  isChosen: boolean;
  /** To this void hero or another one. */
  isBound: boolean;
}

@RegisterClass('VoidBindCell')
export class VoidBindCell extends TeamPosItem {
  @field chosenMark!: Node;

  override onRefresh(): void {
    super.onRefresh();
    const { isChosen, isBound } = this.data as VoidPartner;
    this.chosenMark.active = isChosen;
    if (!isBound) return;
    this.onPos.active = true;
    this.teamMark!.string = '绑定';
  }
}
