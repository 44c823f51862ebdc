import { RegisterClass } from '../../../core/base/RegisterClass';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { DurationFormat } from '../../../core/time/DurationFormat';
import { FeatureId } from '../../../data/FeatureId';
import { RankType } from '../../../data/RankType';
import { RemindPopup } from '../../../ui/common/rank/RemindPopup';
import { AdvModule, REMIND_KEY } from '../AdvModule';
import { AdvPhase, AdvScheduleKind } from '../advSchedule';

/** Tells at the login that players can enrol for the weekly contest, and what its winner gets. */
@RegisterClass('AdvEnrolReminderPopup')
export class AdvEnrolReminderPopup extends RemindPopup {
  protected override readonly key = REMIND_KEY;
  protected override readonly rankType = RankType.AdvRaceRank;

  protected override get texts() {
    const { ChallengeStart, ChallengeEnd } = AdvScheduleKind;
    return {
      state: AdvModule.Ins.getPhase() === AdvPhase.Challenging ? '进行中' : '报名中',
      dates: [ChallengeStart, ChallengeEnd].map(dateOf).join('~'),
    };
  }

  protected override go(): void {
    JumpMgr.Ins.jumpTo(FeatureId.AdvRace);
  }
}

const dateOf = (kind: AdvScheduleKind) =>
  DurationFormat.formatTime((AdvModule.Ins.getScheduleTime(kind) ?? 0) * 1000, 'M月d日');
