import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('StageRateClipData')
export class StageRateClipData extends TimelineClipData {
  Speed = 1;
}

/** From now on the whole stage plays faster or slower. */
@RegisterClass('StageRateClip')
export class StageRateClip extends TimelineClip<StageRateClipData> {
  protected override onPlay(): void {
    const { Speed } = this.data;
    if (Speed > 0) this.owner?.setSpeed(Speed); // else the battle would never go on
  }
}
