import { AgentMgr } from '../../boot/login/AgentMgr';
import { DemonTowerModule } from '../../dungeon/tower/DemonTowerModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { SummonerModule } from '../../player/summoner/SummonerModule';
import { SummonerRankRules } from '../../player/summoner/SummonerRankRules';
import { GuideModule } from '../GuideModule';
import { type GuideFunctions, toNumber } from './GuideFunctions';

/** What the player has behind them. */
export const progressFunctions: GuideFunctions = {
  summonerLevel: () => SummonerModule.Ins.info?.level ?? 0,
  /** Another level, not another rank: the player can pay for it. */
  summonerCanLevel() {
    const { info } = SummonerModule.Ins;
    if (!info || SummonerRankRules.needAdvance()) return false;
    const cap = SummonerRankRules.levelCapOfRank(info.grade);
    return info.level < cap && EntityFactory.Ins.checkCost(SummonerRankRules.calcLevelUp(info.level, cap).cost);
  },
  towerFloor: () => DemonTowerModule.Ins.info?.id,
  nameChanged: () => AgentMgr.Ins.enterGameR?.nameChanged ?? false,

  guideDone: ([id]) => GuideModule.Ins.isGuideDone(toNumber(id)),
  localListHas: ([id]) => GuideModule.Ins.localListHas(toNumber(id)),
  /** So that a lesson begins behind it when the player comes back. */
  finishGuide([id]) {
    if (!GuideModule.Ins.isGuideDone(toNumber(id))) GuideModule.Ins.markGuideDone(toNumber(id));
  },
};
