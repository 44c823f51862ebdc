import { readJson } from '../../core/base/readJson';
import { NumFormat } from '../../core/text/NumFormat';
import { RankType } from '../../data/RankType';
import type { RankEntry } from '../../net/records/RankEntry';
import { type RankBoardEntry, RankRowKind } from '../../ui/common/rank/RankBoardEntry';
import { RankTab } from './RankTabConfig';

type Boards = Record<string, readonly RankBoardEntry[]>;

/**
 * Every board that `TabPopup` shows, with its tabs: `JumpMgr.Ins.jumpTo('TabPopup', { boardKey: 'MainBoard' })`.
 * Here stand those that only name their rankings. What asks a feature is added by that feature:
 *
 *     addBoards({
 *       CalamityRewardBoard: [achievements(['伤害', '奖励'], () => CalamityModule.Ins.dailyRewardRows())],
 *     });
 */
export const RankBoardConfig: Boards = {};

export function addBoards(boards: Boards): void {
  Object.assign(RankBoardConfig, boards);
}

/** The places of a ranking. `value` names what is compared. */
export const places = (rankType: RankType, value: string, more: RankBoardEntry = {}): RankBoardEntry => ({
  tabType: RankTab.RANK,
  rankType,
  rankTypeTxt: value,
  ...more,
});

/** What the places get, by `RankRewardTable`. The title is the tab's name too. */
export const rewards = (rankType: RankType, title: string, more: RankBoardEntry = {}): RankBoardEntry => ({
  tabType: RankTab.REWARD,
  rankType,
  titleStr: title,
  tabTxt: title,
  ...more,
});

/** What the player's own results get, with the titles of the two columns. */
export const achievements = (
  titleBar: readonly [string, string],
  createRewardList: RankBoardEntry['createRewardList'],
  titleStr = '奖励详情',
): RankBoardEntry => ({ tabType: RankTab.ACHIEVEMENT, titleStr, titleBar, createRewardList });

type Format = NonNullable<RankBoardEntry['formatKeyFunc']>;

const stages: Format = (value, kind) => (kind === RankRowKind.Top3 ? `第${value}关` : `${value}关`);
const waves: Format = (value, kind) => (kind === RankRowKind.Top3 ? `第${value}波` : `${value}波数`);
const powers: Format = (value, kind) => NumFormat.formatNum(value, kind === RankRowKind.Top3 ? '战力：' : '');

/** Of players from several servers. */
const showServerNum = true;

function highestPower({ additionInfo }: RankEntry): string {
  const { power } = readJson<{ power?: number }>(additionInfo, 'The highest power in a ranking') ?? {};
  return `最高战力: ${NumFormat.formatNum(Number(power) || 0)}`;
}

addBoards({
  MainBoard: [
    places(RankType.AdventureStageRank, '关卡', { tabTxt: '关卡', showServerNum, formatKeyFunc: stages }),
    places(RankType.PowerRank, '战力', { tabTxt: '战力', showServerNum, formatKeyFunc: powers }),
    places(RankType.GuildRank, '战力', { tabTxt: '门派', showServerNum, formatKeyFunc: powers }),
  ],

  UnderworldTowerBoard: [places(RankType.UnderworldTowerRank, '层数', { showServerNum })],
  CanyonBoard: [places(RankType.CanyonWaveRank, '波数', { showServerNum, maxAge: 0, formatKeyFunc: waves })],

  DuelRankBoard: [places(RankType.DuelRank, '积分', { showServerNum })],
  DuelRewardBoard: [rewards(RankType.DuelRank, '每日结算'), rewards(RankType.DuelWeeklyRank, '每周结算')],
  CrossDuelRewardBoard: [rewards(RankType.CrossDuelRank, '赛季结算')],
  CrossDuelPeakRewardBoard: [rewards(RankType.CrossDuelPeakRank, '赛季结算')],
  AdvRaceBoard: [
    // heads there don't react
    places(RankType.AdvRaceRank, '关卡', { tabTxt: '关卡', formatKeyFunc: stages, headClickFunc() {} }),
  ],
  WaveChallengeBoard: [rewards(RankType.AdvRaceRank, '排行奖励')],

  WorldBossRankBoard: [places(RankType.WorldBossRank, '伤害', { showServerNum })],
  CalamityRankBoard: [
    places(RankType.CalamityRank, '伤害', { tabTxt: '个人伤害' }),
    places(RankType.CalamityListRank, '伤害', { tabTxt: '门派伤害 ' }),
    rewards(RankType.CalamityRank, '个人结算', { tabTxt: '个人奖励' }),
    rewards(RankType.CalamityListRank, '门派结算', { tabTxt: '门派奖励' }),
  ],
  StarBossBoard: [
    places(RankType.StarBossDamageRank, '伤害', { tabTxt: '个人伤害' }),
    places(RankType.StarBossScoreRank, '积分', { tabTxt: '个人积分', decorateRichTextFunc: highestPower }),
    rewards(RankType.StarBossDamageRank, '伤害奖励', { tipStr: '按单次最高伤害排名，奖励通过邮件发放' }),
    rewards(RankType.StarBossScoreRank, '积分奖励', { tipStr: '按累计积分排名，奖励通过邮件发放' }),
  ],
});
