import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('ShakeClipData')
export class ShakeClipData extends TimelineClipData {
  Range = 0;
  Count = 0;
  /** Each time it is so many times weaker. */
  Decay = 1;
}

/** The picture shakes. */
@RegisterClass('ShakeClip')
export class ShakeClip extends TimelineClip<ShakeClipData> {
  protected override onPlay(): void {
    const { Duration, Range, Count, Decay } = this.data;
    this.owner?.shake(Duration, Range, Count, Decay);
  }
}
