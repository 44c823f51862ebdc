import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('UnitResetClipData')
export class UnitResetClipData extends TimelineClipData {
  Time = 0;
}

/** The target stands up again, without any buffs. Its life comes with the next result. */
@RegisterClass('UnitResetClip')
export class UnitResetClip extends TimelineClip<UnitResetClipData> {
  protected override onPlay(): void {
    const first = this.targets?.get(0);
    if (first?.casterId) this.owner?.reviveUnit(first.entityId, this.data.Time);
  }
}
