import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { Vec2 } from '../../../engine/math';
import { ViewTransition } from './ViewTransition';

/** Both ends are distances from the place where the node stands when it starts. */
@RegisterClass('MoveTransition')
export class MoveTransition extends ViewTransition {
  @field fromOffset = new Vec2();
  @field toOffset = new Vec2();
  private home?: Vec2;

  protected override setArgs(): void {
    this.home = new Vec2(this.node.x, this.node.y);
  }

  protected override look(way: 'open' | 'close') {
    const { x, y } = this.home?.add(way === 'open' ? this.toOffset : this.fromOffset) ?? this.node;
    return { x, y };
  }
}
