import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';

/** Seconds in which somebody dies at the very end. */
const LAST_DEATH = 2;

@RegisterClass('ClipDataCcStub')
export class ClipDataCcStub extends TimelineClipData {
  /** Who dies first. */
  ext?: { entityId?: number };
}

/** There is nothing more to see of the battle. */
@RegisterClass('BattleEndClip')
export class BattleEndClip extends TimelineClip<ClipDataCcStub> {
  protected override onPlay(): void {
    const { entityId } = this.data.ext ?? {};
    if (!entityId) return;
    this.remaining = LAST_DEATH;
    this.owner?.setLife(entityId, 0);
  }

  override finish(): void {
    this.owner?.end();
    super.finish();
  }
}
