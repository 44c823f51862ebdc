import { MathUtil } from '../core/math/MathUtil';
import { RandomUtil } from '../core/math/RandomUtil';
import type { PointLike } from '../engine/math';
import type { Node } from '../engine/Node';

/** So high an arc rises at least. */
const RISE = 180;

/** Throws a node up in an arc and lets it fall beside its start, turning, while `t` goes from 0 to 1. */
export class ArcMover {
  private readonly start: PointLike;
  private readonly top: PointLike;
  private readonly end: PointLike;
  private readonly spin = 360 + RandomUtil.rangeInt(0, 15);
  private readonly startScale: number;
  private _t = 0;

  constructor(
    readonly node: Node,
    rise: number,
    drop: number,
    private readonly endScale = 1,
  ) {
    const { x, y } = node;
    this.start = { x, y };
    this.end = { x, y: y + drop };
    this.top = { x, y: Math.max(y, y + drop) + 2 * Math.max(rise, RISE) };
    this.startScale = node.scaleX;
  }

  get t(): number {
    return this._t;
  }

  set t(t: number) {
    this._t = t;
    const { x, y } = MathUtil.bezier2(this.start, this.top, this.end, t);
    Object.assign(this.node, { x, y, angle: this.spin * t });
    this.node.setScale(this.startScale + (this.endScale - this.startScale) * t);
  }
}
