import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import { RedDotKey } from '../../data/RedDotKey';
import type { TabRecord } from '../../ui/widgets/TabItem';
import { HighPVPStageType, seasonStart } from './championshipClock';
import { HighPVPModule } from './HighPVPModule';

export enum ChampionshipTab {
  Own = 0,
  Groups = 1,
  Rewards = 2,
  Bets = 3,
  Schedule = 4,
  Overview = 5,
  Ranking = 6,
}
const { Own, Groups, Rewards, Bets, Schedule, Overview, Ranking } = ChampionshipTab;

const pages: Record<ChampionshipTab, { text: string; view: string; notice?: number }> = {
  [Own]: { text: '我的对战', view: 'HighPVPBattleListView' },
  [Groups]: { text: '小组积分', view: 'HighPVPGroupRankView' },
  [Rewards]: { text: '奖励预览', view: 'HighPVPRewardPreviewView' },
  [Bets]: { text: '竞猜对阵', view: 'HighPVPGuessView', notice: RedDotKey.HighPvpTeams },
  [Schedule]: { text: '当前赛程', view: 'HighPVPCurBattleScheduleView' },
  [Overview]: { text: '赛程总览', view: 'HighPVPFinalBracketView' },
  [Ranking]: { text: '排行榜单', view: 'HighPVPGroupRankView' },
};

/** Those of the stage, in their order. */
export function currentTabs(): ChampionshipTab[] {
  const module = HighPVPModule.Ins;
  const own = module.selfStage() ? [Own] : [];
  if (module.currentStage() === HighPVPStageType.Group) return [...own, Groups, Rewards];
  // The first evening of the knockout has no bets yet.
  const hasBets = TimeMgr.Ins.serverTime() - (seasonStart() ?? Number.POSITIVE_INFINITY) >= DAY;
  return [...own, ...(hasBets ? [Bets] : []), Schedule, Overview, Ranking, Rewards];
}

/** With which the window opens. */
export function firstTab(tabs: readonly ChampionshipTab[]): ChampionshipTab {
  if (tabs.includes(Groups)) return Rewards;
  return tabs.includes(Bets) ? Bets : tabs[0]!;
}

export const tabRecords = (tabs: readonly ChampionshipTab[]): TabRecord[] =>
  tabs.map(index => ({ index, text: pages[index].text, notice: pages[index].notice }));

/** Up to the best thirty-two the bracket is that of the groups. */
export const viewOf = (tab: ChampionshipTab, stage?: HighPVPStageType): string =>
  tab === Overview && stage && stage <= HighPVPStageType.Top16 ? 'HighPVPGroupBracketView' : pages[tab].view;
