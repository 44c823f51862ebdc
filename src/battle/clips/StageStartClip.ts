import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('StageStartClipData')
export class StageStartClipData extends TimelineClipData {}

/** The opening of a battle ends with it. */
@RegisterClass('StageStartClip')
export class StageStartClip extends TimelineClip<StageStartClipData> {
  protected override onPlay(): void {}

  override finish(): void {
    this.owner?.emitStart();
    super.finish();
  }
}
