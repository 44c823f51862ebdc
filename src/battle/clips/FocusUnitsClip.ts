import { RegisterClass } from '../../core/base/RegisterClass';
import { List } from '../../core/collections/List';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('FocusUnitsClipData')
export class FocusUnitsClipData extends TimelineClipData {}

/** Everything but the targets is dimmed; without any, nothing is. */
@RegisterClass('FocusUnitsClip')
export class FocusUnitsClip extends TimelineClip<FocusUnitsClipData> {
  protected override onPlay(): void {
    const targets = this.targets?.toArray() ?? [];
    this.owner?.focusUnits(new List(...targets.map(({ entityId }) => entityId)));
  }
}
