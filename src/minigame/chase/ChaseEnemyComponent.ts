import { RegisterClass } from '../../core/base/RegisterClass';
import { ChaseActor } from './ChaseActor';
import { tellRemoved } from './tellRemoved';

/** Goes when a player touches it. */
@RegisterClass('ChaseEnemyComponent')
export class ChaseEnemyComponent extends ChaseActor {
  protected override readonly hazardGroups = ['player'];

  protected override idle(): void {}

  protected override fail(): void {
    tellRemoved(this.node);
  }
}
