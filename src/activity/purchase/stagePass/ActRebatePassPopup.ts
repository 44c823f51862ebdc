import { RegisterClass } from '../../../core/base/RegisterClass';
import { JumpMgr } from '../../../core/open/JumpMgr';
import { ResPath } from '../../../core/res/ResPath';
import { FeatureId } from '../../../data/FeatureId';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActAnswer, ActRequest } from '../../ActActions';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { PassPopup } from '../pass/PassPopup';
import { sampleRebatePass } from './sampleStagePass';

/** The pass of the lock-demon tower. */
@RegisterClass('ActRebatePassPopup')
export class ActRebatePassPopup extends PassPopup {
  protected override readonly topText = '已全部达成';
  protected override readonly boughtTexts = ['已解锁', '已兑换'] as const;

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.badge.source = ResPath.iconPath('tower');
    this.lb_tip.string = this.pass.isBought ? '通关锁妖塔，每层均可领取奖励' : '解锁后，可领取已通关各层的奖励';
  }

  /** With the last floor it is over. */
  override onActionResult(request: ActRequest, answer: ActAnswer): void {
    super.onActionResult(request, answer);
    if (!ActModule.Ins.isOpen(this.code)) this.close();
  }

  protected override onJump(): void {
    this.close();
    JumpMgr.Ins.jumpTo(FeatureId.DemonTower);
  }
}

sampleArgs(ActRebatePassPopup, sampleRebatePass);
