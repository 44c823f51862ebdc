import { Node } from '../../engine/Node';
import type { LaneStatus } from '../GuildWarConst';

/** 0 is the player's guild, on the left; 1 the other one. */
export type Team = 0 | 1;

/** What a figure on the map knows of itself. */
export interface MapNodeVo {
  name: string;
  x: number;
  y: number;
  team: Team;
  /** -1 until the map has told it. */
  status: LaneStatus | -1;
  /** Counts once its lane, or the round, is decided. */
  isWin: boolean;
}

/** A figure on the map. It goes on with its lane, and from some states by itself to the next one. */
export abstract class PlacedVo<Vo extends MapNodeVo> {
  readonly node: Node;

  constructor(
    parent: Node,
    readonly vo: Vo,
  ) {
    this.node = new Node(vo.name);
    this.node.setPosition(vo.x, vo.y);
    parent.addChild(this.node);
  }

  changeState(status: LaneStatus): void {
    if (this.vo.status === status) return;
    this.vo.status = status;
    this.stop();
    this.enter(status);
  }

  /** Ends what the state before has begun, and nobody hears of it. */
  protected abstract stop(): void;
  protected abstract enter(status: LaneStatus): void;
}
