import { type Joint, RevoluteJoint } from 'planck';
import { Component } from '../Component';
import { field } from '../fields';
import { Vec2 } from '../math';
import { registerClass } from '../registry';
import { inMetres, world } from './physics';
import { RigidBody } from './RigidBody';

/** Ties the middle of another body to a place on this one, around which it turns. */
export class BodyJoint extends Component {
  /** From the node's origin. */
  @field anchor = new Vec2();
  private _connectedBody?: RigidBody;
  private joint?: Joint;

  @field
  get connectedBody(): RigidBody | undefined {
    return this._connectedBody;
  }

  set connectedBody(body: RigidBody | undefined) {
    this._connectedBody = body;
    this.tie();
  }

  override onEnable(): void {
    this.tie();
  }

  override onDisable(): void {
    this.tie();
  }

  private tie(): void {
    if (this.joint) world.destroyJoint(this.joint);
    this.joint = undefined;
    const bodyA = this.getComponent(RigidBody)?.body;
    const bodyB = this._connectedBody?.body;
    if (!this.isLive || !bodyA || !bodyB) return;
    this.joint = world.createJoint(
      new RevoluteJoint({ bodyA, bodyB, localAnchorA: inMetres(this.anchor), localAnchorB: { x: 0, y: 0 } }),
    )!;
    this.joint.setUserData(this);
  }

  /** One of its bodies has gone, and the joint with it. */
  forget(): void {
    this.joint = undefined;
  }
}

world.on('remove-joint', (joint: Joint) => (joint.getUserData() as BodyJoint).forget());

registerClass('BodyJoint', BodyJoint);
