import { RegisterClass } from '../../../core/base/RegisterClass';
import { TimelineClipData } from '../../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../../ui/clips/TimelineClip';

@RegisterClass('PlayerCallClipData')
export class PlayerCallClipData extends TimelineClipData {}

/** The screen darkens before a story. */
@RegisterClass('PlayerCallClip')
export class PlayerCallClip extends TimelineClip<PlayerCallClipData> {
  protected override onPlay(): void {
    this.owner?.coverScreen();
  }
}
