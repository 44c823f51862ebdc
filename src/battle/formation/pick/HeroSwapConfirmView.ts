import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { HeroModule } from '../../../hero/HeroModule';
import { HeroModuleEventType } from '../../../hero/HeroModuleEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { NamedHero } from './NamedHero';

interface HeroSwapArgs {
  /** Who stands on the position. */
  heroUuid: string;
  /** Who shall take it. */
  chosenUuid: string;
}

/** Asks once more before a hero takes the place of another one. The open team editor does it. */
@RegisterClass('HeroSwapConfirmView')
export class HeroSwapConfirmView extends PopupView<HeroSwapArgs> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly current = this.c('current', NamedHero);
  private readonly chosen = this.c('chosen', NamedHero);
  private readonly tip = this.c('tip', GameLabel);
  private readonly cancelBtn = this.c('cancelBtn', ColorBtn);
  private readonly okBtn = this.c('okBtn', ColorBtn);

  protected override onShow(): void {
    for (const button of [this.closeBtn, this.cancelBtn]) this.listen(button, TouchEventType.Click, this.close);
    this.listen(this.okBtn, TouchEventType.Click, () => {
      const { heroUuid, chosenUuid } = this.args;
      HeroModule.Ins.emit(HeroModuleEventType.ReplaceHero, heroUuid, chosenUuid);
      UIMgr.Ins.close('HeroSelectView');
      this.close();
    });
  }

  override refresh({ heroUuid, chosenUuid } = this.args): void {
    this.tip.string = `将${this.current.show(heroUuid)}更换为${this.chosen.show(chosenUuid)}`;
  }
}

sampleArgs(HeroSwapConfirmView, () => ({ heroUuid: '401', chosenUuid: '304' }));
