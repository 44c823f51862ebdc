import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('SkillStepClipData')
export class SkillStepClipData extends TimelineClipData {
  /** The round. */
  step = 0;
}

/** A round begins. */
@RegisterClass('SkillStepClip')
export class SkillStepClip extends TimelineClip<SkillStepClipData> {
  protected override onPlay(): void {
    this.owner?.setRound(this.data.step);
  }
}
