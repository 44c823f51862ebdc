import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import type { GuideShape } from '../shapes/GuideShape';

/** Seconds. */
const FADE_TIME = 0.3;

/** Reaches beyond every screen. */
const DARK = 3000;

/** Who touches beside the target is shown it: everything else goes dark. */
export class GuideSpot {
  constructor(
    private readonly shell: Node,
    /** Left, right, above and below. */
    private readonly darks: readonly Node[],
    private readonly rim: Node,
    private readonly ring: SpinePlayer,
  ) {}

  show(shape: GuideShape): void {
    if (!shape.valid || this.shell.active) return;
    const { center } = shape;
    this.fit(shape);
    this.shell.position = center;
    this.shell.opacity = 0;
    this.shell.active = true;
    tween(this.shell).to(FADE_TIME, { opacity: 255 }).start();
    this.ring.node.position = center;
    this.ring.node.active = true;
    this.ring.play('idle', false, true);
  }

  hide(): void {
    stopTweens(this.shell);
    this.shell.active = false;
    this.ring.node.active = false;
  }

  private fit({ size: { width, height } }: GuideShape): void {
    const [left, right, above, below] = this.darks as [Node, Node, Node, Node];
    for (const [side, place] of [
      [left, -1],
      [right, 1],
    ] as const) {
      side.setSize(DARK, height);
      side.x = (place * (width + DARK)) / 2;
    }
    for (const [side, place] of [
      [above, 1],
      [below, -1],
    ] as const) {
      side.setSize(width + 2 * DARK, DARK);
      side.y = (place * (height + DARK)) / 2;
    }
    this.rim.setSize(width + 16, height + 16);
  }
}
