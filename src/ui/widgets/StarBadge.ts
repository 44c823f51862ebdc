import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { GameSprite } from './GameSprite';

/** Below it a badge has no count. */
const COUNTED_TIER = 3;

/** A star with a count. Whenever it changes, it pops in anew. */
@RegisterClass('StarBadge')
export class StarBadge extends BaseComponent {
  /** Pops in. */
  @field root!: Node;
  @field starImg!: GameSprite;
  @field starNum!: Label;
  private changed?: { iconRes: string; tier: number; star: number };

  set data(data: { iconRes: string; tier: number; star: number }) {
    this.changed = data;
  }

  override update(): void {
    if (!this.changed) return;
    const { iconRes, tier, star } = this.changed;
    this.changed = undefined;
    this.starImg.source = iconRes;
    this.starNum.node.active = tier >= COUNTED_TIER;
    this.starNum.string = star;
    stopTweens(this.root);
    tween(this.root).set({ scale: 2.5, opacity: 0 }).to(0.1, { scale: 1, opacity: 255 }).start();
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this.root);
  }
}
