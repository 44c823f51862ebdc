import { Circle, type Shape } from 'planck';
import { field } from '../fields';
import { Vec2 } from '../math';
import { registerClass } from '../registry';
import { Collider } from './Collider';
import { inMetres, METRE } from './physics';

export class CircleCollider extends Collider {
  @field radius = 50;
  /** Its middle, from the node's origin. */
  @field offset = new Vec2();

  protected override makeShape(): Shape {
    return new Circle(inMetres(this.offset), this.radius / METRE);
  }
}

registerClass('CircleCollider', CircleCollider);
