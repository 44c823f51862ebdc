import { RegisterClass } from '../../core/base/RegisterClass';
import { DAY } from '../../core/time/calendar';
import { DurationFormat } from '../../core/time/DurationFormat';
import { ServerClock } from '../../core/time/ServerClock';
import { RankType } from '../../data/RankType';
import { RemindPopup } from '../../ui/common/rank/RemindPopup';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { seasonStart } from './championshipClock';
import { HighPVPModule, openHall, REMIND_KEY } from './HighPVPModule';
import { sampleChampionship } from './sampleChampionship';

/** Tells that a season of the championship runs, and what its champion gets. */
@RegisterClass('HighPVPPopView')
export class HighPVPPopView extends RemindPopup {
  protected override readonly key = REMIND_KEY;
  protected override readonly rankType = RankType.HighPvpRank;

  protected override get texts() {
    const start = seasonStart() ?? 0;
    return {
      state: '决战九霄进行中',
      dates: `${HighPVPModule.Ins.seasonLabel}赛季  ${[start, start + 7 * DAY].map(dateOf).join('~')}`,
    };
  }

  protected override go(): void {
    if (!UIMgr.Ins.isOpen('HighPVPMainView')) openHall();
  }
}

/** At the server. */
const dateOf = (time: number) => DurationFormat.formatTime(ServerClock.Ins.toZone(time) * 1000, 'M月d日');

sampleArgs(HighPVPPopView, () => void sampleChampionship());
