import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { gamePort } from './gamePort';

/** The client is too old for the server. */
@RegisterClass('RestartPopup')
export class RestartPopup extends PopupView {
  override closeOnMaskTap = false;
  private readonly restartBtn = this.c('restartBtn', ColorBtn);

  protected override onShow(): void {
    this.listen(this.restartBtn, TouchEventType.Click, () => gamePort.restartHost());
  }
}
