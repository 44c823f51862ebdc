import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('StageCallClipData')
export class StageCallClipData extends TimelineClipData {
  Name = '';
}

/** Tells the stage something by its name. */
@RegisterClass('StageCallClip')
export class StageCallClip extends TimelineClip<StageCallClipData> {
  protected override onPlay(): void {
    this.owner?.onClipSignal(this.data.Name);
  }
}
