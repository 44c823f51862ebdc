import { RegisterClass } from '../../../core/base/RegisterClass';
import { NumFormat } from '../../../core/text/NumFormat';
import { Color } from '../../../engine/Color';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { tween } from '../../../engine/tween';
import { EffectTipItem } from './EffectTipItem';

interface PowerChange {
  /** Below 0 for a loss. */
  add: number;
  total: number;
}

const SHOWN_TIME = 1.5;
const GAIN = Color.fromHex('#8be05a');
const LOSS = Color.fromHex('#ff7a5c');

/** The player's fight power has changed. It stays for the next time, unseen. */
@RegisterClass('FightPowerTip')
export class FightPowerTip extends EffectTipItem<PowerChange> {
  @field totalLabel!: Label;
  @field changeLabel!: Label;

  override show({ add, total }: PowerChange): void {
    this.totalLabel.string = NumFormat.formatNum(total);
    this.changeLabel.string = add < 0 ? `-${NumFormat.formatNum(-add)}` : `+${NumFormat.formatNum(add)}`;
    this.changeLabel.node.color = add < 0 ? LOSS : GAIN;
    this.node.active = true;
    tween(this.node).set({ scale: 0.6 }).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
    this.unschedule(this.hide);
    this.scheduleOnce(this.hide, SHOWN_TIME);
  }

  private hide(): void {
    this.node.active = false;
  }
}
