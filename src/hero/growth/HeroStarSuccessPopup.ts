/*
 * Celebrates a new star by comparing two records of one hero: the stars before and after, and the
 * rise of its basic attributes.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { sampleArgs } from '../../ui/view/samples';
import { StarSuccessPopup } from '../obtain/StarSuccessPopup';
import type { GrownHero } from './HeroGradeSuccessPopup';
import { basicRises, striped } from './riseRows';
import { sampleGrowth } from './sampleGrowth';

/** Celebrates a new star of a hero. */
@RegisterClass('HeroStarSuccessPopup')
export class HeroStarSuccessPopup extends StarSuccessPopup<GrownHero> {
  override onOpen(args: GrownHero): void {
    super.onOpen(args);
    const { oldHero, newHero } = args;
    // The new record, because its code changes along with the star.
    this.showHero(newHero);
    this.showStars(oldHero.starLevel, newHero.starLevel);
    this.showRows(striped(basicRises(oldHero, newHero)));
  }
}

// A star moves a hero to another code, so the sample changes both.
sampleArgs(HeroStarSuccessPopup, () => sampleGrowth('304', { code: 41260304, starLevel: 26 }));
