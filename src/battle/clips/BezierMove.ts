import { IdObject } from '../../core/base/IdObject';
import { RegisterClass } from '../../core/base/RegisterClass';
import { EaseType } from '../../core/enums/EaseType';
import { ProgressEvent } from '../../core/events/ProgressEvent';
import { Easing } from '../../core/math/Easing';
import { MathUtil } from '../../core/math/MathUtil';
import { type PointLike, Vec2 } from '../../engine/math';

/** A curve is longer than the straight way. */
const DETOUR = 1.3;

/** Flies along a curve. Whoever owns it ticks it, and hears `ProgressEvent` with (id, place). */
@RegisterClass('BezierMove')
export class BezierMove extends IdObject {
  private start = new Vec2();
  private end = new Vec2();
  private control = new Vec2();
  private ease = EaseType.Linear;
  /** Seconds. */
  private duration = 0;
  private elapsed = 0;

  /** `speed` is in units per second; the curve bends towards `control`. */
  override init(
    id: number,
    start: PointLike,
    end: PointLike,
    control: PointLike,
    speed: number,
    ease = EaseType.Linear,
  ): void {
    super.init(id);
    this.start = new Vec2(start.x, start.y);
    this.end = new Vec2(end.x, end.y);
    this.control = new Vec2(control.x, control.y);
    this.duration = (DETOUR * this.start.distance(this.end)) / speed;
    this.elapsed = 0;
    this.ease = ease;
  }

  tick(dt: number): void {
    this.elapsed += dt;
    this._finished ||= this.elapsed >= this.duration;
    const { start, control, end } = this;
    if (this._finished) this.emit(ProgressEvent.Done, this.id, end);
    else {
      const share = Easing.getEase(this.ease)!(this.elapsed / this.duration);
      this.emit(ProgressEvent.Update, this.id, MathUtil.bezier2(start, control, end, share));
    }
  }

  finish(): void {
    this._finished = true;
    this.reset();
  }
}
