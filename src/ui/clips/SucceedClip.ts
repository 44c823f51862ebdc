/*
 * Sets the done status and a true result directly in `play`, without touching the decorated child,
 * so the outcome is there as soon as `play` returns.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { DecoratorClip } from './DecoratorClip';
import { DecoratorClipData } from './data/DecoratorClipData';

@RegisterClass('SucceedClipData')
export class SucceedClipData extends DecoratorClipData {}

/** Succeeds at once; its child never plays. */
@RegisterClass('SucceedClip')
export class SucceedClip extends DecoratorClip<SucceedClipData> {
  override play(): void {
    this.status = ActionStateType.Done;
    this.result = true;
  }
}
