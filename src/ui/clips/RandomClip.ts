/*
 * Plays a single child out of many: `init` draws an index, and playing, ticking, pausing and
 * stopping all go to the child at that index. The clip is over when that child is, and takes over
 * its result.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ActionStateType } from '../../core/enums/ActionStateType';
import { RandomUtil } from '../../core/math/RandomUtil';
import type { ClipResult } from './ClipResult';
import { CompositeClip } from './CompositeClip';
import { CompositeClipData } from './data/CompositeClipData';

@RegisterClass('RandomClipData')
export class RandomClipData extends CompositeClipData {}

/** One of its children, chosen when it is made. */
@RegisterClass('RandomClip')
export class RandomClip extends CompositeClip<RandomClipData> {
  private index = 0;

  override init(data: RandomClipData, target?: ClipResult): void {
    super.init(data, target);
    // Drawn here and not in `playChildren`, so a clip that goes on after a pause keeps the same
    // child.
    this.index = this.children.length ? RandomUtil.rangeInt(0, this.children.length - 1) : 0;
  }

  override tick(dt: number): void {
    if (this.status !== ActionStateType.Active) return;
    const { chosen } = this;
    chosen?.tick(dt);
    // Without children there is nothing to wait for, so the first tick ends the clip as a success.
    if (!chosen || chosen.isDone) this.end(chosen?.result ?? true);
  }

  protected override playChildren(): void {
    this.playChild(this.chosen);
  }

  protected override pauseChildren(): void {
    this.chosen?.pause();
  }

  protected override stopChildren(): void {
    this.chosen?.stop();
  }

  private get chosen() {
    return this.children.get(this.index);
  }
}
