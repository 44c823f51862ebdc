import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from './data/TimelineClipData';
import { TimelineClip } from './TimelineClip';

@RegisterClass('DelayClipData')
export class DelayClipData extends TimelineClipData {}

/** Lets time pass. */
@RegisterClass('DelayClip')
export class DelayClip extends TimelineClip<DelayClipData> {
  protected override onPlay(): void {}
}
