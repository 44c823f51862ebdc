import { ActModule } from '../../activity/ActModule';
import { ActProxy } from '../../activity/ActProxy';
import { readJson } from '../../core/base/readJson';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { RankType } from '../../data/RankType';
import type { RankBoardEntry } from '../../ui/common/rank/RankBoardEntry';
import { UIMgr } from '../../ui/view/UIMgr';
import { achievements, addBoards, places, rewards } from './RankBoardConfig';

// Rankings of activities. The sub type is the activity's id where several share a ranking.

const showServerNum = true;

/** The button beside the own place: what everybody has added to it. */
const showShares = (code: number, valueTitle: string) => () =>
  ActProxy.Ins.queryActivity({ code }, [
    UIMgr.Ins.whileHere(({ info }: { info: string }) =>
      UIMgr.Ins.open('ActRankListPopup', ViewLayerType.Window, {
        info: readJson<object>(info, `The ranking of activity ${code}`) ?? {},
        nameTitle: '玩家名',
        valueTitle,
      }),
    ),
  ]);

/** Who runs farthest, and what that brings their guild. */
const race = (actId: number, value: string, title: string): RankBoardEntry[] => [
  places(RankType.RaceDistanceRank, value, { rankSubType: actId, tabTxt: title, showServerNum }),
  places(RankType.RaceGloryRank, '荣耀', {
    rankSubType: actId,
    tabTxt: '荣耀榜',
    showServerNum,
    showCheckFunc: showShares(actId, '荣耀值'),
  }),
];

/** Of guilds: who is in none has no place. */
const tree = (actId: number, value: string, rewardTitle: string): RankBoardEntry[] => [
  places(RankType.TreeGrowthRank, value, {
    rankSubType: actId,
    tabTxt: `${value}排行`,
    showServerNum,
    showCheckFunc: showShares(actId, '成长值'),
    hideSelfFunc: ({ selfEntry }) => !selfEntry?.guildBrief,
  }),
  rewards(RankType.TreeGrowthRank, rewardTitle, { rankSubType: actId }),
];

const floors = (actId: number) => [achievements(['关卡', '奖励'], () => ActModule.Ins.getFloorRows(actId))];

addBoards({
  EnergyRaceBoard: race(23, '里程', '里程榜'),
  RoastRaceBoard: race(1023, '烤鸡', '烤鸡榜'),
  BoardGameRaceBoard: [
    places(RankType.BoardDistanceRank, '里程', { rankSubType: 368, tabTxt: '里程榜', showServerNum }),
  ],
  SnowmanBoard: [
    places(RankType.SnowmanScoreRank, '积分', {
      tabTxt: '积分排行',
      showServerNum,
      showCheckFunc: showShares(249, '积分'),
    }),
    rewards(RankType.SnowmanScoreRank, '积分奖励'),
  ],

  Act363Rank: tree(363, '成长', '成长奖励'),
  Act4363Rank: tree(4363, '成长', '成长奖励'),
  Act1363Rank: tree(1363, '建设', '排行奖励'),
  Act2363Rank: tree(2363, '成长', '排行奖励'),
  Act3363Rank: tree(3363, '成长', '排行奖励'),
  Act5363Rank: tree(5363, '成长', '排行奖励'),

  Act27Reward: floors(27),
  Act7027Reward: floors(7027),
  Act8027Reward: floors(8027),
  Act9027Reward: floors(9027),
  Act10027Reward: floors(10027),
  Act11027Reward: floors(11027),

  ActTaskRankBoard: [places(RankType.ActTaskScoreRank, '积分', { tabTxt: '个人榜', showServerNum })],
  ActTaskRewardBoard: [rewards(RankType.ActTaskScoreRank, '个人奖励')],
  RankRaceBoard: [
    rewards(RankType.SummonRaceRank, '唤灵冲榜', {
      rankSubType: 404,
      rankTypeTxt: '次数',
      maxAge: 2,
      tabTxt: '招募',
    }),
    rewards(RankType.CharmRaceRank, '符咒冲榜', { rankSubType: 404, rankTypeTxt: '积分', maxAge: 2, tabTxt: '符咒' }),
  ],
  AbattoirRankBoard: [
    places(RankType.AbattoirRank, '积分', { rankSubType: 382, tabTxt: '个人排名', showServerNum }),
    rewards(RankType.AbattoirRank, '排名奖励', { rankSubType: 382, rankTypeTxt: '奖励' }),
  ],
});
