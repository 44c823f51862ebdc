import { RegisterClass } from '../../core/base/RegisterClass';
import { TimerMgr } from '../../core/time/TimerMgr';
import { PopupView } from '../../ui/view/PopupView';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** Seconds. */
const DURATION = 3;

/** Plays an animation before the main screen, and closes by itself. */
@RegisterClass('HangupAnimPopup')
export class HangupAnimPopup extends PopupView {
  private readonly spine = this.c('spine', SpinePlayer);

  protected override onShow(): void {
    this.spine.play('idle1', false, true);
    const timer = TimerMgr.Ins.once(DURATION, () => this.close());
    this.untilHidden(() => TimerMgr.Ins.remove(timer));
  }
}
