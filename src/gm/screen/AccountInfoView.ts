import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { PopupView } from '../../ui/view/PopupView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { GmModule } from '../GmModule';
import { infoLine } from './infoLine';

/** The testers' window, with their console. */
@RegisterClass('AccountInfoView')
export class AccountInfoView extends PopupView {
  override popScale = false;
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private readonly info_lb = this.c('info_lb', GameLabel);

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.everySecond(() => this.refresh());
  }

  override refresh(): void {
    this.info_lb.string = infoLine();
  }

  /** By now the last box has told what was typed into it. */
  protected override onClose(): void {
    GmModule.Ins.saveCache();
  }
}
