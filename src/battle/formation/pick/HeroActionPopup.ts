import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { HeroModule } from '../../../hero/HeroModule';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { NamedHero } from './NamedHero';
import { sendOff } from './sendOff';

/** Whether a hero of the main team leaves it, or another one takes its place. */
@RegisterClass('HeroActionPopup')
export class HeroActionPopup extends PopupView<string> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly hero = this.c('hero', NamedHero);
  private readonly tip = this.c('tip', GameLabel);
  private readonly removeBtn = this.c('removeBtn', ColorBtn);
  private readonly replaceBtn = this.c('replaceBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.removeBtn, TouchEventType.Click, () => {
      this.close();
      sendOff(this.args, HeroModule.Ins.placedCount);
    });
    this.listen(this.replaceBtn, TouchEventType.Click, () => {
      this.close();
      UIMgr.Ins.open('HeroSelectView', ViewLayerType.Window, { heroUuid: this.args });
    });
  }

  override refresh(): void {
    this.tip.string = `让${this.hero.show(this.args)}下阵，还是更换灵将？`;
  }
}

sampleArgs(HeroActionPopup, () => '401');
