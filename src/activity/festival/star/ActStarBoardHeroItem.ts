import type { TeamPosData } from '../../../battle/formation/board/TeamPosItem';
import { HeroPickItem } from '../../../battle/formation/pick/HeroPickItem';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';

export interface StarBoardHero extends TeamPosData {
  isChosen: boolean;
}

/** A hero whose stars can be reset. */
@RegisterClass('ActStarBoardHeroItem')
export class ActStarBoardHeroItem extends HeroPickItem {
  @field chosenMark!: Node;

  override onRefresh(): void {
    super.onRefresh();
    this.chosenMark.active = (this.data as StarBoardHero).isChosen;
  }
}
