import { RegisterClass } from '../../core/base/RegisterClass';
import { PosPool } from '../../core/pool/PosPool';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { MoveToClip } from '../../ui/clips/MoveToClip';
import { facingOf } from '../../ui/clips/Side';

@RegisterClass('ClipDataStub')
export class ClipDataStub extends TimelineClipData {
  /** Units per second. */
  Speed = 0;
}

/** The caster goes back to its place, and looks at the other side. */
@RegisterClass('MoveBackClip')
export class MoveBackClip extends MoveToClip<ClipDataStub> {
  protected override onPlay(): void {
    const { owner, firstCaster } = this;
    const home = firstCaster > 0 ? owner?.initPosOf(firstCaster) : undefined;
    if (!owner || !home) {
      this.end();
      return;
    }
    this.moveFrom(owner.posOf(firstCaster), firstCaster, home, this.data.Speed);
    owner.setFacing(firstCaster, facingOf(owner.sideOf(firstCaster)));
    PosPool.Ins.recover(home);
  }
}
