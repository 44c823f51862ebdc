import { addBoards, places, rewards } from '../arena/rank/RankBoardConfig';
import { ResPath } from '../core/res/ResPath';
import { NumFormat } from '../core/text/NumFormat';
import { ArenaLevel } from '../data/ArenaLevel';
import { RankType } from '../data/RankType';
import type { RankEntry } from '../net/records/RankEntry';
import type { RankBoardEntry } from '../ui/common/rank/RankBoardEntry';
import { GuildWarModule } from './GuildWarModule';
import { RankTrend } from './RankTrend';

/** The last word of a picture's name tells the division, too. */
const divisions: Readonly<Record<ArenaLevel, { title: string; tone: string }>> = {
  [ArenaLevel.Normal]: { title: '排行榜', tone: 'rank' },
  [ArenaLevel.Master]: { title: '道尊排行榜', tone: 'war' },
  [ArenaLevel.Peak]: { title: '巅峰排行榜', tone: 'night' },
};

const division = () => divisions[GuildWarModule.Ins.warInfo?.warType ?? ArenaLevel.Normal];

const ofDivision: RankBoardEntry = {
  getTitle: () => division().title,
  getBgPath: () => ResPath.uiPath(`banner_${division().tone}`),
};

const trends: Readonly<Record<number, string>> = {
  [RankTrend.Rise]: ResPath.commonPath('arrow_rise'),
  [RankTrend.Fall]: ResPath.commonPath('arrow_fall'),
};

export const serverAndPower = ({ guildBrief: guild }: RankEntry) =>
  `${guild?.serverName ?? ''} ${NumFormat.formatNum(guild?.power, '战力：')}`;

const rankings = [
  places(RankType.GuildWarScoreRank, '积分', {
    ...ofDivision,
    tabTxt: '门派排行',
    decorateRichTextFunc: serverAndPower,
    decorateRiseFunc: ({ additionInfo }) => trends[Number(additionInfo)],
  }),
  places(RankType.GuildWarKillRank, '破敌数', { ...ofDivision, tabTxt: '个人排行', formatKeyFunc: String }),
];

addBoards({
  GuildWarBoard: [
    ...rankings,
    rewards(RankType.GuildWarScoreRank, '门派结算', { tabTxt: '门派奖励' }),
    rewards(RankType.GuildWarKillRank, '个人结算', { tabTxt: '个人奖励' }),
  ],
  GuildWarPeakBoard: [
    ...rankings,
    rewards(RankType.GuildWarRank, '门派结算', { tabTxt: '门派奖励' }),
    rewards(RankType.GuildWarPeakPersonalRank, '个人结算', { tabTxt: '个人奖励' }),
  ],
});
