import { RegisterClass } from '../../core/base/RegisterClass';
import { List } from '../../core/collections/List';
import type { TimelineClipData } from './data/TimelineClipData';
import type { EffectPlayer } from './EffectPlayer';
import { TimelineClip } from './TimelineClip';

/** Knows the effects that it has put on the stage. They outlive it unless a subclass removes them when it finishes. */
@RegisterClass('BuffClip')
export abstract class BuffClip<Data extends TimelineClipData = TimelineClipData> extends TimelineClip<Data> {
  protected readonly effectIds = new List<number>();

  addEffect(effect: EffectPlayer): void {
    this.owner?.fxLayer?.addEffect(effect);
    this.effectIds.add(effect.id);
  }

  removeEffect(id: number): void {
    this.owner?.fxLayer?.removeEffect(id);
    this.effectIds.remove(id);
  }

  removeAllEffects(): void {
    for (const id of this.effectIds.toArray()) this.removeEffect(id);
  }

  /** Finishes while it still knows the stage. What it has left there is no business of its next user. */
  override recover(): void {
    this.finish();
    this.effectIds.clear();
    super.recover();
  }
}
