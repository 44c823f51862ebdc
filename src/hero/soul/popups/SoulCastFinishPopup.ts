/*
 * Shows the hero that has finished and hands it back to the opener on closing. The hero comes in
 * with the arguments, and the callback is called from onClose rather than from the button.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import type { Hero } from '../../../net/records/Hero';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../../ui/view/samples';
import { HeroModule } from '../../HeroModule';
import { HeroSuccessPopup } from '../../obtain/HeroSuccessPopup';
import { SAMPLE, sampleCasting } from '../sampleCasting';

interface SoulCastFinishArgs {
  hero: Hero;
  /**
   * Optional. Gets the same hero that was passed in.
   */
  closeCb?(hero: Hero): void;
}

/** A hero has gone through all of its realms. */
@RegisterClass('SoulCastFinishPopup')
export class SoulCastFinishPopup extends HeroSuccessPopup<SoulCastFinishArgs> {
  private readonly btnSure = this.c('btnSure', ColorBtn);

  override onOpen(args: SoulCastFinishArgs): void {
    super.onOpen(args);
    this.showHero(args.hero);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.btnSure, TouchEventType.Click, this.close);
  }

  protected override onClose(): void {
    // Sits here so that a close that doesn't come from btnSure reaches the callback as well.
    const { hero, closeCb } = this.args;
    closeCb?.(hero);
  }
}

sampleArgs(SoulCastFinishPopup, () => {
  sampleCasting();
  // Relies on sampleCasting having run just before, since the hero is taken as present.
  return { hero: HeroModule.Ins.getHero(SAMPLE)! };
});
