import { IdObject } from '../../core/base/IdObject';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ProgressEvent } from '../../core/events/ProgressEvent';
import { type PointLike, Vec2 } from '../../engine/math';

/** Goes straight on at a steady speed. Whoever owns it ticks it, and hears `ProgressEvent` with (id, place, direction). */
@RegisterClass('SpeedMover')
export class SpeedMover extends IdObject {
  private place = new Vec2();
  private end = new Vec2();
  private direction = new Vec2();
  /** Units per second. */
  private speed = 0;

  override init(id: number, start: PointLike, end: PointLike, speed: number): void {
    super.init(id);
    this.place = new Vec2(start.x, start.y);
    this.end = new Vec2(end.x, end.y);
    this.direction = this.end.sub(this.place).normalize();
    this.speed = speed;
  }

  get isDone(): boolean {
    return this._finished;
  }

  /** `Done` comes in every tick after the arrival, until nobody listens any more. */
  tick(dt: number): void {
    const step = this.speed * dt;
    this._finished ||= this.place.distance(this.end) <= step;
    this.place = this._finished ? this.end : this.place.add(this.direction.mul(step));
    this.emit(this._finished ? ProgressEvent.Done : ProgressEvent.Update, this.id, this.place, this.direction);
  }

  /** Nobody hears of it any more. */
  finish(): void {
    this._finished = true;
    this.reset();
  }
}
