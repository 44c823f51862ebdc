import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';

interface MaintenanceArgs {
  tipStr: string;
  /** Runs once. */
  onConfirm?(): void;
  closeOnMaskTap?: boolean;
}

/** The server is being worked on. */
@RegisterClass('MaintenanceNotice')
export class MaintenanceNotice extends PopupView<MaintenanceArgs> {
  private readonly text = this.c('text', GameLabel);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  override onOpen({ tipStr, closeOnMaskTap = true }: MaintenanceArgs): void {
    this.text.string = tipStr;
    this.closeOnMaskTap = closeOnMaskTap;
  }

  protected override onShow(): void {
    this.listen(this.confirmBtn, TouchEventType.TouchEnd, this.confirm);
  }

  private confirm(): void {
    const { args } = this;
    const { onConfirm } = args;
    args.onConfirm = undefined;
    this.close();
    onConfirm?.();
  }
}

sampleArgs(MaintenanceNotice, () => ({
  tipStr: '亲爱的玩家，服务器将于今日10:00至12:00进行维护。维护期间无法登录游戏，请稍后再来，感谢你的理解与支持！',
}));
