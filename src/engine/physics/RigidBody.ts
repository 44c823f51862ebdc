import type { Body, BodyType } from 'planck';
import { Component } from '../Component';
import { field } from '../fields';
import { type PointLike, Vec2 } from '../math';
import { registerClass } from '../registry';
import { Collider } from './Collider';
import { bodies, inMetres, METRE, world } from './physics';

const DEGREE = Math.PI / 180;

/**
 * Moves its node as a body with the shapes of the colliders beside it. Bodies meet by the places of their nodes in their
 * parents, so these must lie over each other, neither turned nor scaled. Speeds are in units a second.
 */
export class RigidBody extends Component {
  /** What others ask whom they have touched. */
  @field group = 'default';
  // The next three count from when the component is enabled.
  /** "static" ones never move by themselves, "kinematic" ones only by their velocity. */
  @field type: BodyType = 'dynamic';
  @field fixedRotation = false;
  /** How quickly it comes to rest; 0 never. */
  @field damping = 0;
  private _gravityScale = 1;
  private _body?: Body;
  /** Where the body left its node. */
  private readonly seen = { x: 0, y: 0, angle: 0 };

  /** While the component is live. */
  get body(): Body | undefined {
    return this._body;
  }

  @field
  get gravityScale(): number {
    return this._gravityScale;
  }

  set gravityScale(scale: number) {
    this._gravityScale = scale;
    this._body?.setGravityScale(scale);
    this.wake();
  }

  get velocity(): Vec2 {
    const { x, y } = this._body?.getLinearVelocity() ?? new Vec2();
    return new Vec2(x, y).mul(METRE);
  }

  set velocity(velocity: PointLike) {
    this._body?.setLinearVelocity(inMetres(velocity));
  }

  /** Something holds it, or hangs on it. */
  get isJoined(): boolean {
    return !!this._body?.getJointList();
  }

  /** Neither moves nor turns. */
  halt(): void {
    this.velocity = { x: 0, y: 0 };
    this._body?.setAngularVelocity(0);
  }

  wake(): void {
    this._body?.setAwake(true);
  }

  /** A force on its centre, for one step: what is twice as large gets half as fast. */
  push(force: PointLike): void {
    this._body?.applyForceToCenter(force, true);
  }

  override onEnable(): void {
    const { type, fixedRotation, damping, gravityScale } = this;
    this._body = world.createBody({ type, fixedRotation, linearDamping: damping, gravityScale, userData: this });
    bodies.add(this);
    this.place();
    for (const collider of this.node.getComponents(Collider)) collider.apply();
  }

  override onDisable(): void {
    bodies.delete(this);
    world.destroyBody(this._body!);
    this._body = undefined;
  }

  /** Called by the engine before each step: somebody may have moved the node. */
  followNode(): void {
    const { node, seen } = this;
    if (node.x !== seen.x || node.y !== seen.y || node.angle !== seen.angle) this.place();
  }

  private place(): void {
    const { x, y, angle } = this.node;
    Object.assign(this.seen, { x, y, angle });
    this._body!.setTransform(inMetres({ x, y }), angle * DEGREE);
    this.wake();
  }

  /** Called by the engine after each step. */
  moveNode(): void {
    const { node, seen } = this;
    if (!this._body?.isAwake()) return;
    const { x, y } = this._body.getPosition();
    node.setPosition(x * METRE, y * METRE);
    node.angle = this._body.getAngle() / DEGREE;
    Object.assign(seen, { x: node.x, y: node.y, angle: node.angle });
  }
}

registerClass('RigidBody', RigidBody);
