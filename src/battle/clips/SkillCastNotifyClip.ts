import { RegisterClass } from '../../core/base/RegisterClass';
import { TimelineClipData } from '../../ui/clips/data/TimelineClipData';
import { TimelineClip } from '../../ui/clips/TimelineClip';
import type { BattleRes } from '../BattleRes';

@RegisterClass('SkillCastNotifyClipData')
export class SkillCastNotifyClipData extends TimelineClipData {}

interface ShownCast {
  casterId: number;
  skillId: number;
  /** Of its last result. */
  lastId: number;
}

/** At its end, whoever computes the battle hears which skills have been shown. */
@RegisterClass('SkillCastNotifyClip')
export class SkillCastNotifyClip extends TimelineClip<SkillCastNotifyClipData> {
  private shown: ShownCast[] = [];

  protected override onPlay(): void {
    this.shown = [];
    for (const { casterId, skillId, idxID } of (this.targets ?? []) as Iterable<BattleRes>) {
      if (skillId <= 0 || casterId <= 0) continue;
      const known = this.shown.find(cast => cast.casterId === casterId && cast.skillId === skillId);
      if (known) known.lastId = Math.max(known.lastId, idxID);
      else this.shown.push({ casterId, skillId, lastId: idxID });
    }
  }

  override finish(): void {
    for (const { casterId, skillId, lastId } of this.shown.splice(0)) {
      this.owner?.notifyListener(casterId, skillId, lastId);
    }
    super.finish();
  }
}
