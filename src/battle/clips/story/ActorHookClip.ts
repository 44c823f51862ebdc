import { PidResolver } from '../../../core/base/PidResolver';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TimelineClip } from '../../../ui/clips/TimelineClip';
import { ActorClipData } from './ActorClipData';

@RegisterClass('ActorHookClipData')
export class ActorHookClipData extends ActorClipData {}

/** Somebody leaves the story's stage. */
@RegisterClass('ActorHookClip')
export class ActorHookClip extends TimelineClip<ActorHookClipData> {
  protected override onPlay(): void {
    this.owner?.removeActor(PidResolver.getPID(this.data.PID));
  }
}
