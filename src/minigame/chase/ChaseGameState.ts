import type { Node } from '../../engine/Node';

/** Of the game that runs. */
export class ChaseGameState {
  /** Chasers move, and touches hurt. */
  static start = false;
  /** Whom the chasers are after. */
  static players: Node[] = [];
}
