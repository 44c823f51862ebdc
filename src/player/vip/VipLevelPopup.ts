import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ProgressBar } from '../../engine/components/ProgressBar';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ScaleButton } from '../../ui/widgets/ScaleButton';
import { RoleModule } from '../RoleModule';
import { RoleModuleEventType } from '../RoleModuleEventType';
import { RechargeModule } from '../recharge/RechargeModule';
import { nextVipText } from './nextVipText';
import { VipPrivilegeList } from './VipPrivilegeList';
import { VipLevelTable } from './vipTables';

/** The player's VIP level, and what all levels bring, one on each page. */
@RegisterClass('VipLevelPopup')
export class VipLevelPopup extends PopupView {
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private readonly btnRight = this.c('btnRight', ScaleButton);
  private readonly btnLeft = this.c('btnLeft', ScaleButton);
  private readonly rechargeBtn = this.c('rechargeBtn', ColorBtn);
  private readonly page = this.c('page', VipPrivilegeList);
  private readonly progress = this.c('progress', ProgressBar);
  private readonly level = this.c('level', GameLabel);
  private readonly lb_1 = this.c('lb_1', GameLabel);
  /** On the page. */
  private curVip = 0;

  override onOpen(): void {
    this.curVip = RoleModule.Ins.vip.vipLevel;
  }

  override refresh(): void {
    const { vipLevel, exp } = RoleModule.Ins.vip;
    this.showPage(this.curVip);
    this.level.string = `VIP${vipLevel}`;
    const next = VipLevelTable.get(vipLevel + 1);
    this.progress.progress = next ? exp / next.exp : 1;
    this.lb_1.string = nextVipText();
  }

  protected override onShow(): void {
    this.listen(RoleModule.Ins, RoleModuleEventType.VipChanged, () => this.refresh());
    this.listen(this.btnRight, TouchEventType.Click, () => this.showPage(this.curVip + 1));
    this.listen(this.btnLeft, TouchEventType.Click, () => this.showPage(this.curVip - 1));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.rechargeBtn, TouchEventType.Click, () => {
      this.close();
      RechargeModule.Ins.openRecharge();
    });
  }

  private showPage(level: number): void {
    this.curVip = level;
    this.page.data = { level };
    this.btnLeft.node.active = level > 0;
    this.btnRight.node.active = VipLevelTable.get(level + 1) !== undefined;
  }
}

sampleArgs(VipLevelPopup, () => {
  Object.assign(RoleModule.Ins.vip, { vipLevel: 3, exp: 1250, vipGifts: { 1: 1 } });
  return undefined;
});
