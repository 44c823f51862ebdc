import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { NodeTouchEvent } from '../../engine/input/NodeTouchEvent';
import { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/Node';
import type { SnakeComponent } from './SnakeComponent';

const REST = new Vec2(0, -409);

/** Stands wherever a finger touches the area, and steers the snake the way that it is pushed. Hidden, it rests. */
@RegisterClass('SnakeJoystick')
export class SnakeJoystick extends BaseComponent {
  @field area!: Node;
  @field knob!: Node;
  @field snake!: SnakeComponent;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.area, 'touch-start', this.press);
    this.listen(this.area, 'touch-move', this.push);
    this.listen(this.area, 'touch-end', this.rest);
    this.listen(this.area, 'touch-cancel', this.rest);
  }

  private press({ location }: NodeTouchEvent): void {
    this.node.position = this.area.toLocal(location);
  }

  /** The snake keeps its course when the finger is gone. */
  private push({ delta }: NodeTouchEvent): void {
    const way = new Vec2(this.knob.x, this.knob.y).add(delta);
    const { length } = way;
    if (!length) return;
    this.snake.dir = way.normalize();
    this.knob.position = this.snake.dir.mul(Math.min(length, this.node.width / 2));
  }

  rest(): void {
    this.node.position = REST;
    this.knob.setPosition(0, 0);
  }
}
