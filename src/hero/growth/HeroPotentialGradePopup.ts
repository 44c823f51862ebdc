/*
 * Shows what the next level of a hero's potential brings and pays for it on confirmation.
 * `refresh` fills the rows and the cost from the tables, and `confirm` sends the request unless an
 * activity holds the hero or the player can't pay. The callback then swaps this window for the
 * celebration.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import type { Hero } from '../../net/records/Hero';
import { sampleArgs } from '../../ui/view/samples';
import { UIMgr } from '../../ui/view/UIMgr';
import { HeroModule } from '../HeroModule';
import { HeroProxy } from '../HeroProxy';
import { GrowthStepPopup } from './GrowthStepPopup';
import { HeroPotentialSuccessPopup } from './HeroPotentialSuccessPopup';
import { potentialRow } from './heroRules';
import { potentialRises } from './potentialRises';
import { sampleGrowth } from './sampleGrowth';

/** 潜能突破: the next level of the potential of a hero that has trained everything. */
@RegisterClass('HeroPotentialGradePopup')
export class HeroPotentialGradePopup extends GrowthStepPopup<Hero> {
  override refresh(): void {
    const { code, potentialLevel } = this.args;
    // A hero with no potential level yet counts as level 1, as in `HeroPotentialPanel`.
    const level = potentialLevel || 1;
    // Only the first entry is the price of the step. A missing row or cost leaves the list empty.
    this.showStep(potentialRises(code, level), potentialRow(code, level)?.levelUpCost?.slice(0, 1) ?? []);
  }

  protected override confirm(): void {
    const { uuid } = this.args;
    const celebrate = () => {
      this.close();
      // The celebration needs the hero with its new level, so it is fetched again; `this.args` is
      // what the window was opened with.
      const hero = HeroModule.Ins.getHero(uuid);
      if (hero) UIMgr.Ins.open(HeroPotentialSuccessPopup, ViewLayerType.Window, hero);
    };
    if (HeroModule.Ins.checkActivityHold(uuid) || !this.canPay()) return;
    HeroProxy.Ins.raisePotentialGrade({ uuid }, [celebrate]);
  }
}

sampleArgs(HeroPotentialGradePopup, () => sampleGrowth('401', {}).newHero);
