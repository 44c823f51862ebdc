import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { toast } from '../../../core/open/toast';
import { HeroGrowthRule } from '../../../hero/growth/HeroGrowthRule';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { UIMgr } from '../../../ui/view/UIMgr';

/** The hero leaves its team, which the open team editor sees to. Levels that it would lose are asked about first. */
export function sendOff(heroUuid: string, teamSize: number): void {
  if (teamSize < 2) toast.show('至少保留一名灵将');
  else if (HeroGrowthRule.needsResetOnLeave(heroUuid)) {
    UIMgr.Ins.open('HeroResetPopup', ViewLayerType.Window, { heroUuid });
  } else HeroModule.Ins.emit(HeroModuleEventType.TakeOffHero, heroUuid);
}
