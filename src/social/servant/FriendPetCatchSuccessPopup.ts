import { RegisterClass } from '../../core/base/RegisterClass';
import { TimerMgr } from '../../core/time/TimerMgr';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { SpinePlayer } from '../../ui/widgets/SpinePlayer';

/** So long it stays when the headline has come in. */
const SECONDS = 5;

/** The player has a new servant. */
@RegisterClass('FriendPetCatchSuccessPopup')
export class FriendPetCatchSuccessPopup extends PopupView<{ name?: string }> {
  override popScale = false;
  private readonly headline = this.c('headline', SpinePlayer);
  private readonly nameGroup = this.g('nameGroup');
  private readonly petName = this.c('petName', GameLabel);
  private readonly countdown = this.c('countdown', GameLabel);
  private timer = 0;

  override onOpen(): void {
    TimerMgr.Ins.remove(this.timer);
    this.setComplete(false);
    this.headline.playOnce('idle1', () => this.onCameIn());
  }

  override refresh({ name = '' } = this.args): void {
    this.petName.string = name;
  }

  protected override onShow(): void {
    this.untilHidden(() => {
      this.headline.setCompletionListener(undefined);
      TimerMgr.Ins.remove(this.timer);
      this.setComplete(true);
    });
  }

  /** Then a tap closes it. */
  private setComplete(isComplete: boolean): void {
    this.closeOnMaskTap = isComplete;
    this.nameGroup.active = this.countdown.node.active = isComplete;
  }

  private onCameIn(): void {
    this.setComplete(true);
    this.headline.play('idle2', true);
    let left = SECONDS;
    const show = () => {
      this.countdown.string = `点击空白处关闭(${left}s)`;
    };
    show();
    this.timer = TimerMgr.Ins.loop(1, () => {
      left--;
      if (left > 0) show();
      else this.close();
    });
  }
}

sampleArgs(FriendPetCatchSuccessPopup, () => ({ name: '墨竹书生' }));
