import type { Vec2 } from '../math';
import { NodeEvent } from '../NodeEvent';

export type TouchType = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';

/** From its start a finger must go farther than this to drag. */
const DRAG_DISTANCE = 7;

/** What a node hears of a finger. Places are in the world's design units. */
export class NodeTouchEvent extends NodeEvent {
  constructor(
    override readonly type: TouchType,
    readonly touchId: number,
    readonly startLocation: Vec2,
    readonly previousLocation: Vec2,
    readonly location: Vec2,
    /** A cancel because a scroll view has taken the touch, or something else stands there now: no click, no interruption. */
    readonly simulated = false,
  ) {
    super(type);
  }

  get delta(): Vec2 {
    return this.location.sub(this.previousLocation);
  }

  get isDrag(): boolean {
    return this.location.distance(this.startLocation) > DRAG_DISTANCE;
  }
}
