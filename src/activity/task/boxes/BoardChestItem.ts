import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { GoodsState } from '../../../data/GoodsState';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

export interface BoardChest {
  /** Of its skeletons. */
  tone: string;
  caption: string;
  status: GoodsState;
  onTap(): void;
}

const motions: { readonly [state in GoodsState]?: string } = {
  [GoodsState.UNFINISHED]: 'jingzhi',
  [GoodsState.CANGET]: 'idle',
  [GoodsState.RECEIVED]: 'idle2',
};

/** It rattles when it can be opened. */
@RegisterClass('BoardChestItem')
export class BoardChestItem extends BaseItem<BoardChest> {
  @field chest!: SpinePlayer;
  @field captionLb!: GameLabel;
  @field dot!: Node;

  override onRefresh(): void {
    const { tone, caption, status } = this.data;
    this.chest.source = ResPath.spinePath(`chest_${tone}`);
    this.chest.play(motions[status]!, true);
    this.captionLb.string = caption;
    this.dot.active = status === GoodsState.CANGET;
  }

  override onTouch(): void {
    this.data.onTap();
  }

  open(onEnd: () => void): void {
    this.chest.playOnce('open', () => {
      this.onRefresh();
      onEnd();
    });
  }
}
