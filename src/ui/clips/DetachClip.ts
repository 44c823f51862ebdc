import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { DecoratorClip } from './DecoratorClip';
import { DecoratorClipData } from './data/DecoratorClipData';

@RegisterClass('DetachClipData')
export class DetachClipData extends DecoratorClipData {}

/** Starts its child and leaves it to the stage: nobody here waits for it, or can stop it any more. */
@RegisterClass('DetachClip')
export class DetachClip extends DecoratorClip<DetachClipData> {
  override play(): void {
    if (this.status !== ActionStateType.Idle) return;
    this.status = ActionStateType.Active;
    const { child, owner } = this;
    this.child = undefined;
    if (child) owner?.playApart(child);
  }

  override tick(): void {
    if (this.status === ActionStateType.Active) this.end(true);
  }
}
