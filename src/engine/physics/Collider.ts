import type { Fixture, Shape } from 'planck';
import { Component } from '../Component';
import { field } from '../fields';
import { RigidBody } from './RigidBody';

/** A shape of the body on the same node, which may have several. */
export abstract class Collider extends Component {
  /** For its size; decides how hard it is to push. */
  @field density = 1;
  @field friction = 0.2;
  /** 0 falls like a stone, 1 jumps back as high. */
  @field restitution = 0;
  /** Touches without pushing. */
  @field sensor = false;
  private fixture?: Fixture;

  /** Nothing while it has no extent. */
  protected abstract makeShape(): Shape | undefined;

  /** After the shape has changed. */
  apply(): void {
    const body = this.getComponent(RigidBody)?.body;
    if (this.fixture?.getBody() === body) body?.destroyFixture(this.fixture!);
    this.fixture = undefined;
    const shape = body && this.isLive && this.makeShape();
    if (!shape) return;
    const { density, friction, restitution, sensor } = this;
    this.fixture = body.createFixture({ shape, density, friction, restitution, isSensor: sensor });
  }

  override onEnable(): void {
    this.apply();
  }

  override onDisable(): void {
    this.apply();
  }
}
