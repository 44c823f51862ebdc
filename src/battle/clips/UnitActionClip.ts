import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { actionCounterKey } from '../../ui/clips/ResetValueClip';
import { TimelineClip } from '../../ui/clips/TimelineClip';

@RegisterClass('UnitActionClipData')
export class UnitActionClipData extends TimelineClipData {
  /** An animation; of several, "gongji,gongji2", the unit plays one after the other, time after time. */
  Action = '';
  Speed = 1;
  /** It begins anew, even if the unit does the same already. */
  IsReset = true;
  /** Seconds in which it blends in. */
  Mix = 0;
}

/** The caster does something. */
@RegisterClass('UnitActionClip')
export class UnitActionClip extends TimelineClip<UnitActionClipData> {
  protected override onPlay(): void {
    const { owner, firstCaster, data } = this;
    if (!owner || firstCaster <= 0) return;
    const actions = data.Action.split(',');
    let action = actions[0]!;
    if (actions.length > 1) {
      const key = actionCounterKey(firstCaster);
      const last = owner.getVar<string>(key);
      const index = last ? (Number(last) + 1) % actions.length : 0;
      owner.setVar(key, String(index));
      action = actions[index]!;
    }
    owner.loopAction(firstCaster, action, data.Speed, data.IsReset, data.Mix);
    this.remaining = data.Duration;
  }
}
