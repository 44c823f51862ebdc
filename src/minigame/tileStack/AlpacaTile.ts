import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { GameSprite } from '../../ui/widgets/GameSprite';

/** Seconds. */
const FADE = 0.25;
const DARK = 120;

/** A tile of the heap. Covered ones are dark. */
@RegisterClass('AlpacaTile')
export class AlpacaTile extends BaseComponent {
  @field spIcon!: GameSprite;
  @field spMask!: Node;
  onTap = (): void => {};
  private goal?: PointLike;
  private isDark = false;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.node, 'touch-end', () => this.onTap());
  }

  setPicture(name: string): void {
    this.spIcon.source = ResPath.uiPath(`tiles/${name}`);
  }

  setDark(isDark: boolean): void {
    if (isDark === this.isDark) return;
    this.isDark = isDark;
    stopTweens(this.spMask);
    tween(this.spMask)
      .to(FADE, { opacity: isDark ? DARK : 0 })
      .start();
  }

  flyTo({ x, y }: PointLike, seconds: number): void {
    if (this.goal?.x === x && this.goal.y === y) return;
    this.goal = { x, y };
    stopTweens(this.node);
    tween(this.node).to(seconds, { x, y }).start();
  }

  vanish(seconds: number): void {
    stopTweens(this.node);
    tween(this.node)
      .to(seconds, { angle: 1440, scale: 0 })
      .call(node => node.destroy())
      .start();
  }
}
