import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import type { Node } from '../../engine/Node';
import { HeroSlotModule } from '../../hero/slots/HeroSlotModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { FlyTipMgr } from '../../ui/common/item/FlyTipMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { SummonerModule } from './SummonerModule';
import { SummonerProxy } from './SummonerProxy';
import { SummonerRankRules as rule } from './SummonerRankRules';
import { SummonerRankUpPopup } from './SummonerRankUpPopup';
import { summonerStep } from './summonerStep';

/** A tap on the level button of the player's own figure. Price and gains rise from the button when the levels are there. */
export function raiseSummoner(button: Node): void {
  const step = summonerStep();
  const { level, grade } = SummonerModule.Ins.info ?? { level: 0, grade: 0 };
  const { reachLevel, needHeroLevel } = rule.reachableLevel(rule.levelCapOfRank(grade));
  if (step?.levels === 0) UIMgr.Ins.open(SummonerRankUpPopup, ViewLayerType.Window);
  else if (!step || level >= HeroSlotModule.Ins.info.maxLevel) toast.show('已满级');
  else if (level >= reachLevel) toast.show(`需要背包中${rule.REQUIRED_HERO_COUNT}个灵将达到${needHeroLevel}级`);
  else if (EntityFactory.Ins.checkCost(step.cost, true)) {
    const before = attrsNow();
    SummonerProxy.Ins.levelUp({ num: step.levels }, [() => flyGains(step.cost[0], before, button)]);
  }
}

function flyGains(price: readonly number[] | undefined, before: ReadonlyMap<number, number>, button: Node): void {
  if (!button.activeInHierarchy) return;
  const place = button.toWorld();
  if (price) FlyTipMgr.Ins.flyPrice(price, place);
  for (const [id, value] of attrsNow()) {
    const gain = value - (before.get(id) ?? 0);
    if (gain > 0) FlyTipMgr.Ins.flyGain(id, gain, place);
  }
}

const attrsNow = () => new Map(rule.attrsOf(SummonerModule.Ins.info ?? { level: 0, grade: 0 }));
