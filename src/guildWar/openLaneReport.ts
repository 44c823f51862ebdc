import { ViewLayerType } from '../core/enums/ViewLayerType';
import { UIMgr } from '../ui/view/UIMgr';
import { GuildWarPhase } from './GuildWarConst';
import { GuildWarModule } from './GuildWarModule';
import { GuildWarProxy } from './GuildWarProxy';
import type { LaneReportArgs } from './windowArgs';

const { Close, Lock, Battle } = GuildWarPhase;

/** The own guild's lanes: of this round, or of the last one as long as this one hasn't been fought. */
export function openLaneReport(): void {
  const { self, currentRound } = GuildWarModule.Ins;
  const status = GuildWarModule.Ins.currentPhase()?.status ?? Close;
  const round = currentRound?.round ?? 1;
  const show = UIMgr.Ins.whileHere((args: LaneReportArgs) => {
    UIMgr.Ins.open('LaneReportPopup', ViewLayerType.Window, args);
  });
  const showCurrent = () => {
    const { laneResults: records, self: left, enemy: right } = GuildWarModule.Ins;
    show({ records, left, right, round, live: true, showWaiting: round > 1 || status === Battle });
  };
  if (status >= Battle) GuildWarProxy.Ins.requestLaneResults(showCurrent);
  else if (round === 1 || !self?.guild) showCurrent();
  else
    GuildWarModule.Ins.requestMatchLanes(self.guild.id, round - 1, ({ left, right, records = [] }) => {
      const isLocked = status === Lock;
      const shown = isLocked ? [] : records;
      show({ records: shown, left, right, round: round - 1, live: false, showWaiting: !isLocked });
    });
}
