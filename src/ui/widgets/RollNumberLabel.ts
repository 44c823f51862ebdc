import { RegisterClass } from '../../core/base/RegisterClass';
import { EaseType } from '../../core/enums/EaseType';
import { Easing } from '../../core/math/Easing';
import { MathUtil } from '../../core/math/MathUtil';
import { field } from '../../engine/fields';
import { type Tween, tween } from '../../engine/tween';
import { GameLabel } from './GameLabel';

/** A number that rolls to its next value. The first one is there at once; until then the prefab's text stays. */
@RegisterClass('RollNumberLabel')
export class RollNumberLabel extends GameLabel {
  /** Seconds before the roll, and of the roll itself. */
  @field delay = 0;
  @field rollTime = 0.2;
  /** Shown when one of the two values has any; 0 cuts them off. */
  @field decimals = 2;

  private _prefix = '';
  private _suffix = '';
  private _value?: number;
  private _shownValue?: number;
  /** Whole numbers roll through whole numbers. */
  private isWhole = true;
  private rolling?: Tween<RollNumberLabel>;

  @field
  get prefix(): string {
    return this._prefix;
  }

  set prefix(prefix: string) {
    if (prefix === this._prefix) return;
    this._prefix = prefix;
    this.showNumber();
  }

  @field
  get suffix(): string {
    return this._suffix;
  }

  set suffix(suffix: string) {
    if (suffix === this._suffix) return;
    this._suffix = suffix;
    this.showNumber();
  }

  get value(): number {
    return this._value ?? 0;
  }

  set value(value: number) {
    const before = this._value;
    if (value === before) return;
    this._value = value;
    this.isWhole = Number.isInteger(value) && Number.isInteger(before ?? 0);
    this.rolling?.stop();
    if (before === undefined) this.shownValue = value;
    else {
      this.rolling = tween<RollNumberLabel>(this)
        .delay(this.delay)
        .to(this.rollTime, { shownValue: value }, Easing.tweenOpts(EaseType.OutCirc))
        .start();
    }
  }

  /** What the screen shows on the way to `value`. */
  get shownValue(): number {
    return this._shownValue ?? 0;
  }

  set shownValue(value: number) {
    this._shownValue = value;
    this.showNumber();
  }

  /** Shows no number; the next one is there at once. */
  clear(): void {
    this.rolling?.stop();
    this._value = undefined;
    this._shownValue = undefined;
    this.string = '';
  }

  override onDisable(): void {
    this.rolling?.stop();
    if (this._value !== undefined) this.shownValue = this._value;
    super.onDisable();
  }

  private showNumber(): void {
    if (this._shownValue === undefined) return;
    const number =
      this.decimals > 0
        ? MathUtil.roundTo(this._shownValue, this.isWhole ? 0 : this.decimals)
        : Math.floor(this._shownValue);
    this.string = `${this._prefix}${number}${this._suffix}`;
  }
}
