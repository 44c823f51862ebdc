import { RegisterClass } from '../../core/base/RegisterClass';
import type { Hero } from '../../net/records/Hero';
import { sampleArgs } from '../../ui/view/samples';
import { HeroSuccessPopup } from '../obtain/HeroSuccessPopup';
import { potentialRises } from './potentialRises';
import { sampleGrowth } from './sampleGrowth';

/** Celebrates a new level of a hero's potential. It opens with the hero as it is now. */
@RegisterClass('HeroPotentialSuccessPopup')
export class HeroPotentialSuccessPopup extends HeroSuccessPopup<Hero> {
  protected override headlineActions = ['idle1'] as const;

  override onOpen(hero: Hero): void {
    super.onOpen(hero);
    this.closeOnMaskTap = true;
    this.showHero(hero);
    this.showRows(potentialRises(hero.code, (hero.potentialLevel || 1) - 1));
  }
}

sampleArgs(HeroPotentialSuccessPopup, () => sampleGrowth('401', {}).newHero);
