import { RegisterClass } from '../../core/base/RegisterClass';
import { Vec2 } from '../../engine/math';
import { BodyJoint } from '../../engine/physics/BodyJoint';
import { RigidBody } from '../../engine/physics/RigidBody';
import { ChaseActor } from './ChaseActor';
import { ChaseGameState } from './ChaseGameState';
import { tellRemoved } from './tellRemoved';

/** How far a player may be, and how far below at least. */
const REACH = 130;
const BELOW = 60;
const STRING = 115;

/** Rises, and lifts a player who stands close below it, until something pops it. */
@RegisterClass('BalloonComponent')
export class BalloonComponent extends ChaseActor {
  protected override readonly hazardGroups = ['trap', 'enemy'];

  private get joint(): BodyJoint {
    return this.getComponent(BodyJoint)!;
  }

  protected override idle(): void {
    const { node, joint } = this;
    const body = this.getComponent(RigidBody)!;
    body.gravityScale = -0.1;
    const player = ChaseGameState.players.find(
      ({ x, y }) => node.y - y > BELOW && Math.hypot(node.x - x, node.y - y) < REACH,
    );
    if (player) {
      const load = player.getComponent(RigidBody)!;
      body.gravityScale = -0.5;
      load.gravityScale = 0.1;
      joint.anchor = new Vec2(0, -STRING);
      joint.connectedBody = load;
    }
    joint.enabled = true;
  }

  protected override isHurtBy(other: RigidBody): boolean {
    return super.isHurtBy(other) && !other.node.name.includes('wall');
  }

  protected override fail(): void {
    const load = this.joint.connectedBody;
    if (load) load.gravityScale = 1;
    if (ChaseGameState.start) tellRemoved(this.node);
  }

  override onDisable(): void {
    super.onDisable();
    this.joint.connectedBody = undefined;
    this.joint.enabled = false;
  }
}
