import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import { stopTweens, tween } from '../../../engine/tween';
import type { GameSprite } from '../../../ui/widgets/GameSprite';

/** One star below a tier's emblem. */
@RegisterClass('QualifyingStarItem')
export class QualifyingStarItem extends BaseComponent {
  /** On the node, which keeps its place in the row. */
  @field star!: GameSprite;

  set data({ active, y }: { active: boolean; y: number }) {
    this.star.source = ResPath.commonPath(active ? 'star_1' : 'star_grey');
    this.star.node.y = y;
  }

  /** The player has won or lost it. */
  change(active: boolean): void {
    this.data = { active, y: this.star.node.y };
    stopTweens(this.star.node);
    tween(this.star.node)
      .set({ scale: active ? 2.5 : 1.5 })
      .to(0.3, { scale: 1 })
      .start();
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this.star.node);
    this.star.node.scale = 1;
  }
}
