/*
 * Tells the player how the level ended and leads on from there, with the boolean given at opening
 * choosing the title, the main button's words and the event that is sent.
 */
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { sampleArgs } from '../../ui/view/samples';
import { goToLogin } from '../panel/goToLogin';
import { ResultWindow } from '../panel/ResultWindow';
import { TrapDefenseEventType } from './TrapDefenseEventType';
import { TrapDefenseModel } from './TrapDefenseModel';

/** Opened with whether the player has won. */
@RegisterClass('TrapDefenseResultView')
export class TrapDefenseResultView extends ResultWindow<boolean> {
  protected override readonly canDismiss = false;
  private readonly mainBtn = this.c('mainBtn', ColorBtn);
  private readonly passBtn = this.c('passBtn', ColorBtn);

  protected override resultOf(hasWon: boolean) {
    return { hasWon, title: hasWon ? '恭喜通关' : '挑战失败' };
  }

  override refresh(): void {
    this.mainBtn.string = this.args ? '下一关' : '重新开始';
    // Level 1 cannot be skipped. curLevel is the level just played, so a win on level 1 does not
    // show the button yet.
    this.passBtn.node.active = TrapDefenseModel.Ins.curLevel >= 2;
    super.refresh();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.mainBtn, TouchEventType.Click, this.goOn);
    this.listen(this.passBtn, TouchEventType.Click, this.leave);
  }

  private goOn(): void {
    this.close();
    // The level view listens for both events and resets the board, so the window is closed first.
    TrapDefenseModel.Ins.emit(this.args ? TrapDefenseEventType.NextLevel : TrapDefenseEventType.Restart);
  }

  private leave(): void {
    this.close();
    goToLogin('TrapDefenseLevelView');
  }
}

sampleArgs(TrapDefenseResultView, () => true);
