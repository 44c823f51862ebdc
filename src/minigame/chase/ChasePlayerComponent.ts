import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { NodeEvent } from '../../engine/NodeEvent';
import { RigidBody } from '../../engine/physics/RigidBody';
import { ChaseActor } from './ChaseActor';
import { ChaseGameState } from './ChaseGameState';

/** Whom the player protects. One touch ends the game for all: its node and those above hear "chasePlayerFail". */
@RegisterClass('ChasePlayerComponent')
export class ChasePlayerComponent extends ChaseActor {
  protected override readonly hazardGroups = ['trap', 'water', 'enemy'];

  protected override idle(): void {
    const body = this.getComponent(RigidBody)!;
    this.sp.source = ResPath.uiPath('chase/goat');
    if (!body.isJoined) body.gravityScale = 1;
  }

  protected override onHurt(): void {
    this.sp.source = ResPath.uiPath('chase/goat_hurt');
  }

  protected override fail(): void {
    if (!ChaseGameState.start) return;
    ChaseGameState.start = false;
    this.scheduleOnce(() => this.node.dispatch(new NodeEvent('chasePlayerFail', this)), 1);
  }
}
