import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('UnitActivateClipData')
export class UnitActivateClipData extends TimelineClipData {}

/** The target, who was not there yet, comes onto the field. */
@RegisterClass('UnitActivateClip')
export class UnitActivateClip extends TimelineClip<UnitActivateClipData> {
  protected override onPlay(): void {
    const first = this.targets?.get(0);
    if (first?.casterId) this.owner?.activateUnit(first.entityId);
  }
}
