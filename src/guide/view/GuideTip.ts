import { type PointLike, Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GuideStep } from '../GuideStep';

/** Where nobody sees it. */
const AWAY = new Vec2(-3333, -3333);

/** Room around the text, and the least height, which the portrait needs. */
const PADDING = 44;
const LEAST = 136;

/** From the edges of the screen. */
const MARGIN = 12;

/** What the player is told during a step. */
export class GuideTip {
  constructor(
    private readonly box: Node,
    private readonly plate: Node,
    private readonly label: GameLabel,
    private readonly screen: Node,
  ) {}

  /** Beside the target, as far as the screen reaches; in its middle when there is no target. */
  show(step?: GuideStep, target: PointLike = new Vec2()): void {
    const [isShown, text = '', [dx, dy] = [0, 0]] = step?.tip ?? [];
    if (!isShown) {
      this.box.position = AWAY;
      return;
    }
    this.label.string = text;
    this.label.measureNow();
    this.plate.height = Math.max(LEAST, this.label.node.height + PADDING);
    this.box.position = {
      x: within(target.x + dx, (this.screen.width - this.plate.width) / 2 - MARGIN),
      y: within(target.y + dy, (this.screen.height - this.plate.height) / 2 - MARGIN),
    };
  }
}

const within = (value: number, limit: number) => Math.max(-limit, Math.min(limit, value));
