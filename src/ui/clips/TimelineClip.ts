import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { ActionNode } from './ActionNode';
import type { ClipResult } from './ClipResult';
import type { TimelineClipData } from './data/TimelineClipData';

/** Does something when it begins, and lasts as long as its data says. */
@RegisterClass('TimelineClip')
export abstract class TimelineClip<Data extends TimelineClipData = TimelineClipData> extends ActionNode<Data> {
  /** Seconds. */
  protected remaining = 0;

  /** Also when it goes on after a pause. */
  protected abstract onPlay(): void;

  override init(data: Data, target?: ClipResult): void {
    super.init(data, target);
    this.remaining = data.Duration;
  }

  /** What is over stays over when its parent goes on after a pause. */
  override play(): void {
    if (this.isDone) return;
    this.status = ActionStateType.Active;
    this.onPlay();
  }

  /** It ends when the time is exceeded, so never inside `play`. */
  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    this.remaining -= dt;
    if (this.remaining < 0) this.end();
  }

  override pause(): void {
    if (this.status === ActionStateType.Active) this.status = ActionStateType.Idle;
  }

  override stop(): void {
    if (!this.isDone) this.end();
  }

  override duration(): number {
    return this.data.Duration;
  }

  override finish(): void {
    this.remaining = 0;
    super.finish();
  }

  /** Whoever hears of it from `finish` finds the clip done. */
  protected end(): void {
    this.status = ActionStateType.Done;
    this.finish();
  }
}
