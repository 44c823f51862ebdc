import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../ui/common/item/ItemGrid';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { AbattoirModule } from './AbattoirModule';
import { AbattoirProxy } from './AbattoirProxy';
import { AbattoirStatus } from './AbattoirStatus';
import { sampleRun } from './sampleRun';

/** What a run has brought. Whoever closes it takes the reward, and the run ends. */
@RegisterClass('AbattoirResultPopup')
export class AbattoirResultPopup extends PopupView {
  private readonly winTxt = this.c('winTxt', GameLabel);
  private readonly rewardList = this.c('rewardList', ItemGrid);
  private readonly confirmBtn = this.c('confirmBtn', ColorBtn);

  /** Also when the activity ends meanwhile. */
  private isOver = false;

  override refresh(): void {
    this.isOver = AbattoirModule.Ins.status === AbattoirStatus.Account;
    this.winTxt.string = String(AbattoirModule.Ins.run?.wins ?? 0);
    this.rewardList.things = AbattoirModule.Ins.reward;
  }

  protected override onShow(): void {
    this.listen(this.confirmBtn, TouchEventType.Click, this.close);
  }

  /** When the run has ended with the activity, its reward has come by mail. */
  protected override onClose(): void {
    if (this.isOver && AbattoirModule.Ins.run) AbattoirProxy.Ins.settle();
  }
}

sampleArgs(AbattoirResultPopup, () => sampleRun({ wins: 7, losses: 1 }));
