import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('UnitOpacityClipData')
export class UnitOpacityClipData extends TimelineClipData {
  /** From 0 to 255. */
  Opacity = 255;
}

/** The caster can be seen through. */
@RegisterClass('UnitOpacityClip')
export class UnitOpacityClip extends TimelineClip<UnitOpacityClipData> {
  protected override onPlay(): void {
    this.owner?.setOpacity(this.firstCaster, this.data.Opacity);
  }
}
