import { RegisterClass } from '../../core/base/RegisterClass';
import { PosPool } from '../../core/pool/PosPool';
import { Vec3 } from '../../engine/math';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { MoveToClip } from '../../ui/clips/MoveToClip';
import { Side } from '../../ui/clips/Side';
import { MoveAnchorType, moveAnchorPos } from '../view/stage/ClipPosUtil';

@RegisterClass('MoveToTargetClipData')
export class MoveToTargetClipData extends TimelineClipData {
  /** Where it goes. */
  Type = MoveAnchorType.TargetsMidpoint;
  /** From there, away from the targets. */
  Offset = new Vec3();
  /** Units per second. */
  Speed = 1000;
}

/** The caster goes to its targets. */
@RegisterClass('MoveToTargetClip')
export class MoveToTargetClip extends MoveToClip<MoveToTargetClipData> {
  protected override onPlay(): void {
    const { owner, firstCaster, data } = this;
    const place = owner && moveAnchorPos(owner, this.targets, data.Type);
    if (!place) {
      this.end();
      return;
    }
    if (firstCaster > 0) {
      const scale = owner.scaleOf(firstCaster);
      const away = owner.sideOf(firstCaster) === Side.Left ? -1 : 1;
      place.set(place.x + data.Offset.x * scale * away, place.y + data.Offset.y * scale);
    }
    this.startMove(firstCaster, place, data.Speed);
    PosPool.Ins.recover(place);
  }
}
