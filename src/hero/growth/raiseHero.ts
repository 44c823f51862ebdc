import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { toast } from '../../core/open/toast';
import type { Node } from '../../engine/Node';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import { FlyTipMgr } from '../../ui/common/item/FlyTipMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { HeroTable } from '../HeroTable';
import { HeroSlotModule } from '../slots/HeroSlotModule';
import { HeroGradeResultPopup } from './HeroGradeResultPopup';
import { HeroGrowthRule } from './HeroGrowthRule';
import type { LevelStep } from './levelStep';

/** A tap on a hero's level button. Price and gains rise from the button when the levels are there. */
export function raiseHero(hero: Hero, { cost, levels }: LevelStep, button: Node): void {
  const { uuid, code } = hero;
  if (HeroSlotModule.Ins.isInSlot(uuid)) toast.show('阵位中的灵将不能单独升级');
  else if (HeroModule.Ins.checkActivityHold(uuid)) return;
  else if (HeroGrowthRule.isAtGradeUp(hero)) {
    UIMgr.Ins.open(HeroGradeResultPopup, ViewLayerType.Window, [{ heroPB: hero }]);
  } else if (!levels) toast.show('已满级');
  else if (!HeroGrowthRule.isBelowSummonerLevel(hero)) toast.show('灵将等级不能超过唤灵师，请先提升唤灵师');
  else if (EntityFactory.Ins.checkCost(cost, true)) {
    const onAnswer = ({ err }: { err: number }) => {
      if (err || !button.activeInHierarchy) return;
      const place = button.toWorld();
      if (cost[0]) FlyTipMgr.Ins.flyPrice(cost[0], place);
      for (const [id, gain] of HeroTable.get(code)?.attrGrowth ?? []) {
        FlyTipMgr.Ins.flyGain(id, gain * levels, place);
      }
    };
    HeroProxy.Ins.levelUp({ uuid, num: levels }, [onAnswer]);
  }
}
