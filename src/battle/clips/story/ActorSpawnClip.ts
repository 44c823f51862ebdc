import { PidResolver } from '../../../core/base/PidResolver';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { Vec3 } from '../../../engine/math';
import { TimelineClipData } from '../../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../../ui/clips/TimelineClip';

@RegisterClass('ActorSpawnClipData')
export class ActorSpawnClipData extends TimelineClipData {
  /** The actor; "0" is the player. */
  PID = '';
  Name = '';
  Prefab = '';
  Pos = new Vec3();
  Placement = 0;
  Visible = true;
  Block = true;
}

/** Somebody comes onto the story's stage. */
@RegisterClass('ActorSpawnClip')
export class ActorSpawnClip extends TimelineClip<ActorSpawnClipData> {
  protected override onPlay(): void {
    const { PID, Name, Prefab, Pos, Placement, Visible, Block } = this.data;
    this.owner?.addActor(PidResolver.getPID(PID), Name, Prefab, Pos, Placement, Visible, Block);
  }
}
