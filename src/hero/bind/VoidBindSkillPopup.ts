/*
 * Presents the outcome of a change to a void hero inside the general success popup. The arguments
 * carry the hero before and after. The popup takes its headline from them, then shows the new
 * hero, the rows of risen values and, when the grade went up, the skill of that grade.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { sampleArgs } from '../../ui/view/samples';
import type { GrownHero } from '../growth/HeroGradeSuccessPopup';
import { HeroGrowthRule } from '../growth/HeroGrowthRule';
import { basicRises, striped } from '../growth/riseRows';
import { sampleGrowth } from '../growth/sampleGrowth';
import { HeroSuccessPopup } from '../obtain/HeroSuccessPopup';

export interface ReboundHero extends GrownHero {
  /**
   * Left out, it counts as an unbinding, unless the caller brings a `spinePath`.
   */
  isBind?: boolean;
  /** A headline of the caller's own, and what that plays. */
  spinePath?: string;
  spineAnim?: string;
}

const bound = { spinePath: ResPath.spinePath('voidbind_success'), spineAnim: 'ui_jbdc' };
const free = { spinePath: ResPath.spinePath('voidunbind_success'), spineAnim: 'ui_jcjb' };

/** What a binding, or its end, has made of a void hero. Exchanges of heroes show their result here, too. */
@RegisterClass('VoidBindSkillPopup')
export class VoidBindSkillPopup extends HeroSuccessPopup<ReboundHero> {
  override onOpen(args: ReboundHero): void {
    super.onOpen(args);
    const { oldHero, newHero, isBind } = args;
    // Path and animation come from the same object, so a caller's path is never paired with an
    // animation of `bound` or `free`.
    const { spinePath, spineAnim = '' } = args.spinePath ? args : isBind ? bound : free;
    this.headline.source = spinePath!;
    this.headlineActions = [spineAnim];
    this.showHero(newHero);
    this.showRows(striped(basicRises(oldHero, newHero)));
    // Going from grade 2 to 3 shows the skill of grade 3; an equal or lower grade passes 0
    // instead.
    const hasNewGrade = newHero.sectionLevel > oldHero.sectionLevel;
    this.showSkill(hasNewGrade ? HeroGrowthRule.gradeSkill(newHero.code, newHero.sectionLevel) : 0);
  }
}

sampleArgs(VoidBindSkillPopup, () => ({
  ...sampleGrowth('801', { code: 41040801, level: 20, sectionLevel: 2 }),
  isBind: true,
}));
