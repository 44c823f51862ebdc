import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ActListWindow } from './ActListWindow';
import type { ActArgs } from './ActWindow';
import { BaseActPopup } from './BaseActPopup';

/** The same as `ActTaskListView` for activities in a pop-up of their own. `actListPopup` makes the prefab. */
export abstract class ActRoundListPanel<
  Config = unknown,
  Data extends object = Record<string, unknown>,
> extends ActListWindow(BaseActPopup)<Config, Data> {
  private readonly actName = this.c('title', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setDesTitle(this.actName);
    this.startCountdown(this.lb_time);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}
