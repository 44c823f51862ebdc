import { RankType } from '../../data/RankType';
import type { ViewId } from '../../ui/view/ViewRegistry';
import type { TabRecord } from '../../ui/widgets/TabItem';

/** What a tab of a ranking board shows. */
export enum RankTab {
  /** The places. */
  RANK = 1,
  /** What each place gets. */
  REWARD = 2,
  /** What the player's own results are rewarded with. */
  ACHIEVEMENT = 3,
  /** As `REWARD`, and above it rewards that don't depend on the place. */
  TOP_REWARD = 4,
}

/** Unless the board says otherwise. */
export const RankTabInfo: Readonly<Record<RankTab, TabRecord>> = {
  [RankTab.RANK]: { text: '排行' },
  [RankTab.REWARD]: { text: '奖励' },
  [RankTab.ACHIEVEMENT]: { text: '成就' },
  [RankTab.TOP_REWARD]: { text: '奖励' },
};

export const RankTabViews: Readonly<Record<RankTab, ViewId>> = {
  [RankTab.RANK]: 'RankBoardPanel',
  [RankTab.REWARD]: 'RankRewardPanel',
  [RankTab.ACHIEVEMENT]: 'AchievementPanel',
  [RankTab.TOP_REWARD]: 'RankExtraRewardPanel',
};

/** What a ranking compares, for those who show several of them. */
export const RankKeyTitles: Readonly<Partial<Record<RankType, string>>> = {
  [RankType.LevelRank]: '等级',
  [RankType.PowerRank]: '战力',
  [RankType.GuildRank]: '等级',
  [RankType.DemonTowerRank]: '关卡数',
  [RankType.TotalPowerRank]: '战力',
  [RankType.EventScoreRank]: '积分',
  [RankType.StageCountRank]: '关卡数',
  [RankType.WorldBossRank]: '伤害',
  [RankType.AdventureStageRank]: '关卡数',
};
