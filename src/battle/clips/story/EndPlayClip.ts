import { RegisterClass } from '../../../core/base/RegisterClass';
import { TimelineClipData } from '../../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../../ui/clips/TimelineClip';

@RegisterClass('EndPlayClipData')
export class EndPlayClipData extends TimelineClipData {}

/** The story is over, and the screen clears. */
@RegisterClass('EndPlayClip')
export class EndPlayClip extends TimelineClip<EndPlayClipData> {
  protected override onPlay(): void {
    this.owner?.endPlay();
  }
}
