import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { DecoratorClip } from './DecoratorClip';
import { DecoratorClipData } from './data/DecoratorClipData';

@RegisterClass('EmptyDecoratorData')
export class EmptyDecoratorData extends DecoratorClipData {}

/** Asks its child again in every frame until it succeeds. The child is never played, only ticked. */
@RegisterClass('UntilSuccessClip')
export class UntilSuccessClip extends DecoratorClip<EmptyDecoratorData> {
  override play(): void {
    if (this.isDone) return;
    this.status = ActionStateType.Active;
    if (this.child) this.child.owner = this.owner;
  }

  override pause(): void {
    if (this.status === ActionStateType.Active) this.status = ActionStateType.Idle;
  }

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    const { child } = this;
    if (child) {
      child.status = ActionStateType.Active;
      child.tick(dt);
      if (!child.isDone || !child.result) return;
    }
    this.end(true);
  }

  override duration(): number {
    return 0;
  }
}
