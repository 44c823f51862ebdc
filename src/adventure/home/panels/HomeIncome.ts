import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { TimerMgr } from '../../../core/time/TimerMgr';
import { FeatureId } from '../../../data/FeatureId';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { NodePanel } from '../../../ui/view/NodePanel';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { RiskModule } from '../../RiskModule';
import { RiskModuleEventType } from '../../RiskModuleEventType';

/** The chest in which the adventure's income gathers, with the time for which it has done so. */
@RegisterClass('HomeIncome')
export class HomeIncome extends NodePanel {
  private readonly button = this.c('incomeBtn', ColorBtn);
  private readonly time = this.c('lb_income', GameLabel);
  private readonly fullMark = this.g('fullMark');
  private timer = 0;

  protected override onShow(): void {
    this.listen(RiskModule.Ins, RiskModuleEventType.InfoChanged, this.draw);
    this.listen(RiskModule.Ins, RiskModuleEventType.StageChanged, this.draw);
    this.listen(this.button, TouchEventType.Click, () => {
      UIMgr.Ins.open('HangupIncomePanel', ViewLayerType.Window);
    });
    this.untilHidden(() => this.stopClock());
    this.draw();
  }

  private draw(): void {
    const isOpen = FunctionOpenMgr.Ins.checkOpen(FeatureId.HangupIncome, false).allow;
    const { boostInfo } = RiskModule.Ins;
    this.button.node.active = isOpen;
    this.stopClock();
    const seconds = boostInfo ? TimeMgr.Ins.serverTime() - boostInfo.hangupDt : 0;
    const isFull = boostInfo !== undefined && seconds > boostInfo.maxSeconds;
    this.fullMark.active = isFull;
    this.time.string = TimeMgr.Ins.formatHMS(isFull ? boostInfo.maxSeconds : seconds);
    if (isOpen && boostInfo && !isFull) this.timer = TimerMgr.Ins.once(1, () => this.draw());
  }

  private stopClock(): void {
    TimerMgr.Ins.remove(this.timer);
    this.timer = 0;
  }
}
