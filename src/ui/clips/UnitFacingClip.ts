import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from './data/TimelineClipData';
import { facingOf } from './Side';
import { TimelineClip } from './TimelineClip';

@RegisterClass('UnitFacingClipData')
export class UnitFacingClipData extends TimelineClipData {
  /** 1 towards the other side, -1 away from it. */
  facing = 0;
}

/** Turns the caster. */
@RegisterClass('UnitFacingClip')
export class UnitFacingClip extends TimelineClip<UnitFacingClipData> {
  protected override onPlay(): void {
    const { owner, firstCaster } = this;
    if (owner && firstCaster > 0) owner.setFacing(firstCaster, this.data.facing * facingOf(owner.sideOf(firstCaster)));
  }
}
