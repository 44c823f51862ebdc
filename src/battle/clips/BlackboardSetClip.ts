import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

/** Here the stage finds the last caster who has made room for the next one. */
export const readyCasterKey = 'readyCaster';

@RegisterClass('BlackboardSetClipData')
export class BlackboardSetClipData extends TimelineClipData {}

/** Whoever strikes after the caster may begin. */
@RegisterClass('BlackboardSetClip')
export class BlackboardSetClip extends TimelineClip<BlackboardSetClipData> {
  protected override onPlay(): void {
    this.owner?.setVar(readyCasterKey, String(this.firstCaster));
  }
}
