import { RegisterClass } from '../../core/base/RegisterClass';
import { List } from '../../core/collections/List';
import { TimelineClipData } from './data/TimelineClipData';
import { TimelineClip } from './TimelineClip';

/** Under this the stage counts which of its alternating actions a unit has played. */
export const actionCounterKey = (unitId: number) => `action${unitId}`;

@RegisterClass('ResetValueClipData')
export class ResetValueClipData extends TimelineClipData {
  /** A unit's id. */
  value = 0;
}

/** A unit's turn is over. */
@RegisterClass('ResetValueClip')
export class ResetValueClip extends TimelineClip<ResetValueClipData> {
  protected override onPlay(): void {
    const { owner } = this;
    const { value } = this.data;
    owner?.releaseValue(value);
    owner?.hideSkill();
    owner?.focusUnits(new List());
    owner?.setVar(actionCounterKey(value), '');
  }
}
