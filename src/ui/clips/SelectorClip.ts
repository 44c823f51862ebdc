import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { CompositeClip } from './CompositeClip';
import { CompositeClipData } from './data/CompositeClipData';

@RegisterClass('SelectorClipData')
export class SelectorClipData extends CompositeClipData {}

/** All at once, until one succeeds. */
@RegisterClass('SelectorClip')
export class SelectorClip extends CompositeClip<SelectorClipData> {
  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    for (const child of this.children) {
      if (child.status === ActionStateType.Idle) this.playChild(child);
      child.tick(dt);
      if (!child.isDone || !child.result) continue;
      this.end(true);
      return;
    }
    if (this.children.toArray().every(child => child.isDone)) this.end(!this.children.length);
  }

  /** They begin in the first tick: those behind one that succeeds at once never do. */
  protected override playChildren(): void {}

  protected override pauseChildren(): void {
    this.stopChildren();
  }
}
