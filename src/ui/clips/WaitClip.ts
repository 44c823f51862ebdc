import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import type { ClipResult } from './ClipResult';
import { DecoratorClip } from './DecoratorClip';
import { DecoratorClipData } from './data/DecoratorClipData';

@RegisterClass('WaitClipData')
export class WaitClipData extends DecoratorClipData {
  /** Seconds. */
  Duration = 0;
  /** Of the stage: more seconds. It knows the `targets` and the stage itself as `blackboard`. */
  Formula = '';
}

/** Waits, then plays its child. */
@RegisterClass('WaitClip')
export class WaitClip extends DecoratorClip<WaitClipData> {
  /** Seconds. */
  private remaining = 0;

  override init(data: WaitClipData, target?: ClipResult): void {
    super.init(data, target);
    this.remaining = data.Duration || 0;
  }

  /** After a pause the formula counts once more. */
  override play(): void {
    if (this.isDone) return;
    this.status = ActionStateType.Active;
    const { owner, data } = this;
    if (!data.Formula) return;
    this.remaining += Number(owner?.evaluate(data.Formula, { targets: this.targets, blackboard: owner })) || 0;
  }

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    this.remaining -= dt;
    if (this.remaining >= 0) return;
    this.remaining = 0;
    const { child } = this;
    if (child?.status === ActionStateType.Idle) {
      child.owner = this.owner;
      child.play();
      return;
    }
    child?.tick(dt);
    if (!child || child.isDone) this.end(true);
  }

  override pause(): void {
    if (this.status === ActionStateType.Active) this.status = ActionStateType.Idle;
  }

  override duration(): number {
    return super.duration() + (this.data.Duration || 0);
  }

  override finish(): void {
    this.remaining = 0;
    super.finish();
  }
}
