import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('UnitVisibleClipData')
export class UnitVisibleClipData extends TimelineClipData {
  Visible = false;
}

/** The caster vanishes or is there again. */
@RegisterClass('UnitVisibleClip')
export class UnitVisibleClip extends TimelineClip<UnitVisibleClipData> {
  protected override onPlay(): void {
    this.owner?.setVisible(this.firstCaster, this.data.Visible);
  }
}
