import { RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import type { SummonerModule } from './SummonerModule';

const { MenuHero, SummonerRankUp, SummonerGrowth, SummonerSkill, AvatarSettings, AvatarSummonerSkin } = RedDotKey;

export function linkSummonerDots(summoner: SummonerModule): void {
  const dots = RedDotMgr.Ins;
  dots.addDotChildren(MenuHero, [SummonerRankUp, SummonerGrowth]);
  dots.addDotChildren(SummonerGrowth, SummonerSkill);
  dots.addDotChildren(AvatarSettings, AvatarSummonerSkin);
  dots.registerDotCheck(SummonerRankUp, summoner.canTrain, summoner);
  dots.registerDotCheck(SummonerSkill, summoner.canUnlockSkill, summoner);
  dots.registerDotCheck(AvatarSummonerSkin, summoner.hasNewSkin, summoner);
}

export function refreshSummonerDots(): void {
  RedDotMgr.Ins.refreshDot(SummonerSkill);
  refreshRankDot();
}

export const refreshRankDot = () => RedDotMgr.Ins.refreshDot(SummonerRankUp);
