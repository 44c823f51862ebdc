/*
 * Shows a void hero as it is beside what a binding would make of it, and sends the request once
 * the player confirms. It changes no record itself; HeroVoidBindView, which opens it, reacts when
 * the binding is announced.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import type { Hero } from '../../net/records/Hero';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { sampleGrowth } from '../growth/sampleGrowth';
import { HeroProxy } from '../HeroProxy';
import { HeroChangePopup } from './HeroChangePopup';

interface VoidBindPreviewArgs {
  /** The void hero as it is, and as it would be. */
  oldInfo: Hero;
  newInfo: Hero;
  /**
   * Handed over separately, since oldInfo is not bound yet and can't name the partner.
   */
  partnerUuid: string;
}

/** What a void hero gains by a binding. The player confirms it here. */
@RegisterClass('VoidBindPreviewPopup')
export class VoidBindPreviewPopup extends HeroChangePopup<VoidBindPreviewArgs> {
  private readonly cancelBtn = this.c('cancelBtn', ColorBtn);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  override refresh(): void {
    this.showChange(this.args.oldInfo, this.args.newInfo);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.cancelBtn, TouchEventType.Click, this.close);
    this.listen(this.confirmBtn, TouchEventType.Click, () => {
      const { oldInfo, partnerUuid } = this.args;
      // The request needs only the two uuids; the previewed record isn't sent. The window closes
      // at once, without waiting for the answer.
      HeroProxy.Ins.voidBind({ voidHeroUuid: oldInfo.uuid, boundHeroUuid: partnerUuid });
      this.close();
    });
  }
}

sampleArgs(VoidBindPreviewPopup, () => {
  const { oldHero: oldInfo, newHero: newInfo } = sampleGrowth('801', { code: 41040801, level: 20, starLevel: 4 });
  return { oldInfo, newInfo, partnerUuid: '301' };
});
