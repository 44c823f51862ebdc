import { RegisterClass } from '../../core/base/RegisterClass';
import type { Hero } from '../../net/records/Hero';
import { sampleArgs } from '../../ui/view/samples';
import { HeroSuccessPopup } from '../obtain/HeroSuccessPopup';
import { HeroGrowthRule as rule } from './HeroGrowthRule';
import { basicRises, striped } from './riseRows';
import { sampleGrowth } from './sampleGrowth';

/** A hero as it was, and as it is now. */
export interface GrownHero {
  oldHero: Hero;
  newHero: Hero;
}

/** Celebrates a new grade: higher levels, more strength, and perhaps a new skill. */
@RegisterClass('HeroGradeSuccessPopup')
export class HeroGradeSuccessPopup extends HeroSuccessPopup<GrownHero> {
  override onOpen(args: GrownHero): void {
    super.onOpen(args);
    const { oldHero, newHero } = args;
    const levels = { name: '等级上限：', leftAttr: rule.levelCap(oldHero), rightAttr: rule.levelCap(newHero) };
    this.showHero(newHero);
    this.showRows(striped([levels, ...basicRises(oldHero, newHero)]));
    this.showSkill(rule.gradeSkill(oldHero.code, newHero.sectionLevel));
  }
}

sampleArgs(HeroGradeSuccessPopup, () => sampleGrowth('304', { sectionLevel: 3 }));
