import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { UIMgr } from '../../ui/view/UIMgr';
import { View } from '../../ui/view/View';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { AccountInfoView } from './AccountInfoView';

/** Floats over the game and leads testers to their tools. */
@RegisterClass('GmButtonView')
export class GmButtonView extends View {
  override blockInput = false;
  private readonly button = this.c('Button', ScaleButton);

  protected override onShow(): void {
    this.listen(this.button, TouchEventType.Click, () => void UIMgr.Ins.open(AccountInfoView, ViewLayerType.GM));
  }

  /** It stays for as long as the player does. */
  override close(): void {}
}
