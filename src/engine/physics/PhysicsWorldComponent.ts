import { Component } from '../Component';
import { field } from '../fields';
import { Vec2 } from '../math';
import { registerClass } from '../registry';
import { physics } from './physics';

/** Bodies move as long as there is one of these. */
export class PhysicsWorldComponent extends Component {
  static readonly instances: PhysicsWorldComponent[] = [];
  @field enablePhysics = true;
  /** Units a second, each second. */
  @field gravity = new Vec2();

  override onLoad(): void {
    const { instances } = PhysicsWorldComponent;
    instances.push(this);
    physics.enabled ||= this.enablePhysics;
    physics.gravity = this.gravity;
  }

  override onDestroy(): void {
    const { instances } = PhysicsWorldComponent;
    instances.splice(instances.indexOf(this), 1);
    if (!instances.length) physics.enabled = false;
  }
}

registerClass('PhysicsWorldComponent', PhysicsWorldComponent);
