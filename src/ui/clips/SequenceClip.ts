/*
 * Runs children in order with a cursor that `init` sets to the first. Each tick drives the current
 * child, and moves on within the same tick for as long as children finish.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import type { ClipResult } from './ClipResult';
import { CompositeClip } from './CompositeClip';
import { CompositeClipData } from './data/CompositeClipData';

@RegisterClass('SequenceClipData')
export class SequenceClipData extends CompositeClipData {}

/** One after the other, until one fails. */
@RegisterClass('SequenceClip')
export class SequenceClip extends CompositeClip<SequenceClipData> {
  /**
   * When false, a failed child is passed over like a successful one, and the clip succeeds after
   * the last.
   */
  protected readonly endsWithFailure: boolean = true;
  private cursor = 0;

  override init(data: SequenceClipData, target?: ClipResult): void {
    super.init(data, target);
    this.cursor = 0;
  }

  /** Children that take no time all play in one tick. */
  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    for (let child = this.current; child; child = this.current) {
      child.tick(dt);
      if (!child.isDone) return;
      if (!child.result && this.endsWithFailure) {
        this.end(false);
        return;
      }
      // Past the last child `current` is undefined, which ends the loop and leads to `end(true)`.
      this.cursor++;
      this.playChild(this.current);
    }
    this.end(true);
  }

  override duration(): number {
    // Children never overlap, so lengths add up: 2 and 3 seconds give 5.
    return this.children.toArray().reduce((sum, child) => sum + child.duration(), 0);
  }

  protected override playChildren(): void {
    this.playChild(this.current);
  }

  protected override pauseChildren(): void {
    this.current?.pause();
  }

  private get current() {
    return this.children.get(this.cursor);
  }
}
