import { ResPath } from '../../core/res/ResPath';
import { ArenaLevel } from '../../data/ArenaLevel';
import { RankType } from '../../data/RankType';
import { addBoards, places } from '../rank/RankBoardConfig';
import { CrossDuelModule } from './CrossDuelModule';

interface Division {
  title: string;
  rankTitle: string;
  /** Pictures have it in their names. */
  tone: string;
  rewardBoard: string;
}

// biome-ignore format: a table
const divisions: Readonly<Record<ArenaLevel, Division>> = {
  [ArenaLevel.Normal]: { title: '奋发斗者赛区', rankTitle: '斗者排行榜', tone: 'arena', rewardBoard: 'CrossDuelRewardBoard' },
  [ArenaLevel.Master]: { title: '无畏勇者赛区', rankTitle: '勇者排行榜', tone: 'war', rewardBoard: 'CrossDuelRewardBoard' },
  [ArenaLevel.Peak]: { title: '至尊强者赛区', rankTitle: '强者排行榜', tone: 'night', rewardBoard: 'CrossDuelPeakRewardBoard' },
};

/** The player's, in the arena between servers. */
export const ownDivision = (): Division => divisions[CrossDuelModule.Ins.warType ?? ArenaLevel.Normal];

addBoards({
  CrossDuelRankBoard: [
    places(RankType.CrossDuelRank, '积分', {
      getTitle: () => ownDivision().rankTitle,
      getBgPath: () => ResPath.uiPath(`banner_${ownDivision().tone}`),
      getMaxAge: () => (CrossDuelModule.Ins.warType === ArenaLevel.Peak ? 0 : undefined),
    }),
  ],
});
