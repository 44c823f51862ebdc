import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { GoodsState } from '../../../data/GoodsState';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { GameSprite } from '../../../ui/widgets/GameSprite';

export interface BoardTaskTile {
  /** From 1. */
  place: number;
  desc: string;
  status: GoodsState;
  /** The whole picture is there to be seen. */
  isBare: boolean;
  onTap(): void;
}

/** A task that covers a piece of the picture until its reward is taken. */
@RegisterClass('BoardTaskItem')
export class BoardTaskItem extends BaseItem<BoardTaskTile> {
  @field cover!: GameSprite;
  @field placeLb!: GameLabel;
  @field descLb!: GameLabel;
  @field dot!: Node;

  override onRefresh(): void {
    const { place, desc, status, isBare } = this.data;
    const isDue = status === GoodsState.CANGET;
    this.cover.node.active = status !== GoodsState.RECEIVED;
    this.cover.source = ResPath.commonPath(isDue ? 'row_light_selected' : 'row');
    this.placeLb.string = isBare ? '' : String(place);
    this.descLb.string = isBare ? '' : desc;
    this.dot.active = isDue;
  }

  override onTouch(): void {
    this.data.onTap();
  }
}
