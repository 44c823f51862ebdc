import { RegisterClass } from '../../core/base/RegisterClass';
import type { Label } from '../../engine/components/Label';
import { ProgressBar } from '../../engine/components/ProgressBar';
import { field } from '../../engine/fields';
import { stopTweens, tween } from '../../engine/tween';

/** Seconds in which the bar follows its value. */
const TWEEN_TIME = 0.3;

/** Shows how far a value is from its maximum, with both as a text if there is a label. */
@RegisterClass('ProgressBarEx')
export class ProgressBarEx extends ProgressBar {
  @field label?: Label;
  /** The label shows "45%" in place of "45/100". */
  @field isPercent = false;
  private _maxValue = 0;
  private _curValue = 0;

  get maxValue(): number {
    return this._maxValue;
  }

  set maxValue(value: number) {
    this.write(this._curValue, value);
    this.follow();
  }

  get curValue(): number {
    return this._curValue;
  }

  set curValue(value: number) {
    this.write(value, this._maxValue);
    this.follow();
  }

  /** Both, and the bar is there at once. */
  init(current: number, maximum: number): void {
    this.write(current, maximum);
    stopTweens(this);
    this.progress = this.getRate(this._curValue);
  }

  reset(): void {
    this.init(0, 0);
  }

  /** How much of the bar a value fills, 0 to 1. */
  getRate(value: number): number {
    return this._maxValue ? Math.min(value, this._maxValue) / this._maxValue : 0;
  }

  /** The bar goes where the value is. */
  protected follow(): void {
    stopTweens(this);
    const progress = this.getRate(this._curValue);
    tween<ProgressBar>(this).to(TWEEN_TIME, { progress }, { easing: 'circOut' }).start();
  }

  private write(current: number, maximum: number): void {
    this._curValue = Math.max(0, current || 0);
    this._maxValue = Math.max(0, maximum || 0);
    if (!this.label) return;
    const percent = this._maxValue && Math.floor((Math.min(this._curValue, this._maxValue) * 100) / this._maxValue);
    this.label.string = this.isPercent ? `${percent}%` : `${Math.floor(this._curValue)}/${this._maxValue}`;
  }
}
