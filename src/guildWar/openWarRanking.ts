import { RankModule } from '../arena/rank/RankModule';
import { ViewLayerType } from '../core/enums/ViewLayerType';
import { toast } from '../core/open/toast';
import { RankSubType, RankType } from '../data/RankType';
import { UIMgr } from '../ui/view/UIMgr';

/** Of the server's errors: the division has no ranking yet. */
const NOT_OPEN = 11545;

/** The guilds of the division, always as they stand now. */
export function openWarRanking(): void {
  const open = UIMgr.Ins.whileHere(() => UIMgr.Ins.open('GuildWarRankPopup', ViewLayerType.Window));
  RankModule.Ins.requestRank(RankType.GuildWarRank, RankSubType.Zero, 0, ({ err, ranks }) => {
    if (err === NOT_OPEN) toast.show('该赛区尚未开启');
    else if (ranks) open();
  });
}
