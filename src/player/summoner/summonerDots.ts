import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { RedDotKey } from '../../data/RedDotKey';
import { HeroModule } from '../../hero/HeroModule';
import { HeroModuleEventType } from '../../hero/HeroModuleEventType';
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
  BagModule.Ins.on(BagModuleEventType.Update, refreshSummonerDots, summoner);
  RoleCounterStore.Ins.on(CurrencyType.Gold, refreshSummonerDots, summoner);
  HeroModule.Ins.on(HeroModuleEventType.HeroesChanged, refreshRankDot, summoner);
}

export function unlinkSummonerDots(summoner: SummonerModule): void {
  BagModule.Ins.off(BagModuleEventType.Update, refreshSummonerDots, summoner);
  RoleCounterStore.Ins.off(CurrencyType.Gold, refreshSummonerDots, summoner);
  HeroModule.Ins.off(HeroModuleEventType.HeroesChanged, refreshRankDot, summoner);
}

export function refreshSummonerDots(): void {
  RedDotMgr.Ins.refreshDot(SummonerSkill);
  refreshRankDot();
}

const refreshRankDot = () => RedDotMgr.Ins.refreshDot(SummonerRankUp);
