import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Color } from '../../../engine/Color';
import type { Graphics } from '../../../engine/components/Graphics';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { stopTweens, tween } from '../../../engine/tween';

const SLOTS = 10;
const STEP = 360 / SLOTS;
const ROUNDS = 4;
/** Degrees a second, on average. */
const SPEED = 300;
const FIELDS = [Color.fromHex('#8a3d2c'), Color.fromHex('#c77a3a')];
const RIM = Color.fromHex('#ffd98a');

/** Turns until one of its slots is on top. They stand counter-clockwise, and their content stays upright. */
@RegisterClass('TagDrawWheel')
export class TagDrawWheel extends BaseComponent {
  @field ground!: Graphics;
  @field slots!: Node;
  @field radius = 0;

  override onLoad(): void {
    super.onLoad();
    const { ground, radius } = this;
    const half = Math.PI / SLOTS;
    for (let i = 0; i < SLOTS; i++) {
      const middle = Math.PI / 2 + 2 * half * i;
      ground.moveTo(0, 0);
      ground.arc(0, 0, radius, middle - half, middle + half);
      ground.close();
      ground.fillColor = FIELDS[i % 2]!;
      ground.fill();
    }
    ground.circle(0, 0, radius);
    ground.strokeColor = RIM;
    ground.lineWidth = 10;
    ground.stroke();
  }

  spinTo(slot: number, onEnd: () => void): void {
    const { node } = this;
    stopTweens(node);
    const from = node.angle % 360;
    const left = (((-slot * STEP - from) % 360) + 360) % 360;
    const way = ROUNDS * 360 + left;
    node.angle = from;
    tween(node)
      .to(way / SPEED, { angle: from + way }, { easing: 'circOut', onUpdate: () => this.keepUpright() })
      .call(onEnd)
      .start();
  }

  rest(): void {
    stopTweens(this.node);
    this.node.angle = 0;
    this.keepUpright();
  }

  private keepUpright(): void {
    for (const slot of this.slots.children) slot.angle = -this.node.angle;
  }
}
