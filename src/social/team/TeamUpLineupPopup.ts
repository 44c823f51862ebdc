import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ResPath } from '../../core/res/ResPath';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';

/** The frame of the members without anybody in it. Nothing leads here. */
@RegisterClass('TeamUpLineupPopup')
export class TeamUpLineupPopup extends PopupView {
  override prefabUrl = ResPath.prefabPath('TeamUpMemberPopup');
  /** Two in front, three behind them. */
  readonly places = [
    [-59, 71],
    [81, 71],
    [-120, -82],
    [18, 71],
    [156, 71],
  ] as const;
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onInit(): void {
    this.g('actions').active = false;
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}
