import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { HeroChangePopup } from '../../../hero/bind/HeroChangePopup';
import { costOf } from '../../../hero/growth/costOf';
import { sampleGrowth } from '../../../hero/growth/sampleGrowth';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { Hero } from '../../../net/records/Hero';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleHeroSwap } from './heroSwap';

interface HeroSwapConfirmArgs {
  /** A hero as it is, and as it would be. */
  oldInfo: Hero;
  newInfo: Hero;
  cost: readonly Thing[];
  useFun(): void;
}

/** What a hero gains by an exchange. The player confirms it here. */
@RegisterClass('ActHeroSwapConfirmPopup')
export class ActHeroSwapConfirmPopup extends HeroChangePopup<HeroSwapConfirmArgs> {
  private readonly swapBtn = this.c('swapBtn', ColorCostBtn);

  override refresh(): void {
    const { oldInfo, newInfo, cost } = this.args;
    this.showChange(oldInfo, newInfo);
    this.swapBtn.cost = costOf(cost);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.swapBtn, TouchEventType.Click, () => {
      const { cost, useFun } = this.args;
      if (!EntityFactory.Ins.checkCost(cost)) {
        toast.show('道具不足');
        return;
      }
      this.close();
      useFun();
    });
  }
}

sampleArgs(ActHeroSwapConfirmPopup, () => {
  const { oldHero: oldInfo, newHero: newInfo } = sampleGrowth('409', { code: 41400409, level: 100, sectionLevel: 5 });
  return { oldInfo, newInfo, cost: sampleHeroSwap.t_const.cost, useFun() {} };
});
