/*
 * Hands the unit id in the clip's data to the stage through `applyValue`, on resuming after a
 * pause as well as on the first start.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from './data/TimelineClipData';
import { TimelineClip } from './TimelineClip';

@RegisterClass('ForwardValueClipData')
export class ForwardValueClipData extends TimelineClipData {
  /** A unit's id. */
  value = 0;
}

/** A unit's turn begins. */
@RegisterClass('ForwardValueClip')
export class ForwardValueClip extends TimelineClip<ForwardValueClipData> {
  protected override onPlay(): void {
    this.owner?.applyValue(this.data.value);
  }
}
