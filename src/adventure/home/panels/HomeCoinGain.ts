import { RegisterClass } from '../../../core/base/RegisterClass';
import { stopTweens, tween } from '../../../engine/tween';
import { NodePanel } from '../../../ui/view/NodePanel';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { RiskModule } from '../../RiskModule';
import { RiskModuleEventType } from '../../RiskModuleEventType';

const HIDDEN = { y: 40, scaleX: 0, scaleY: 0 };
const SHOWN = { y: 0, scaleX: 1, scaleY: 1 };

/** What the present stage's battles have brought in. */
@RegisterClass('HomeCoinGain')
export class HomeCoinGain extends NodePanel {
  private readonly icon = this.g('iconAdd');
  private readonly label = this.c('lb_coins', GameLabel);
  private total = 0;

  protected override onShow(): void {
    this.listen(RiskModule.Ins, RiskModuleEventType.CoinFly, (_, [isGain, amount = 0]: [number, number?]) => {
      if (isGain) this.add(amount);
      else this.takeAway();
    });
    this.untilHidden(() => this.reset());
    this.reset();
  }

  private add(amount: number): void {
    const isFirst = !this.total;
    this.total += amount;
    this.label.string = `+${this.total}`;
    this.icon.active = true;
    stopTweens(this.icon);
    const move = tween(this.icon);
    if (isFirst) move.set(HIDDEN).to(0.2, SHOWN, { easing: 'circOut' });
    else move.to(0.1, { ...SHOWN, scaleX: 1.2, scaleY: 0.8 }).to(0.1, SHOWN, { easing: 'circOut' });
    // The next stage has begun: its gain is counted anew.
    if (RiskModule.Ins.stageInfo?.wave === 1) move.call(() => this.takeAway());
    move.start();
  }

  private takeAway(): void {
    this.total = 0;
    stopTweens(this.icon);
    tween(this.icon)
      .to(0.5, HIDDEN, { easing: 'circIn' })
      .call(() => this.reset())
      .start();
  }

  private reset(): void {
    this.total = 0;
    stopTweens(this.icon);
    this.icon.active = false;
  }
}
