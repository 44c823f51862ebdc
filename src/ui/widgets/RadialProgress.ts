import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { MathHelper } from '../../core/math/MathHelper';
import { MathUtil } from '../../core/math/MathUtil';
import type { Label } from '../../engine/components/Label';
import type { Mask } from '../../engine/components/Mask';
import { field } from '../../engine/fields';

export enum ArcDirection {
  Clockwise = 0,
  CounterClockwise = 1,
}

interface RadialProgressData {
  maxValue: number;
  curValue: number;
}

/** Shows of what lies under a mask the sector that has been reached. */
@RegisterClass('RadialProgress')
export class RadialProgress extends BaseComponent {
  @field mask?: Mask;
  @field progressLabel?: Label;
  /** Degrees, counter-clockwise from the right: where the sector begins, and where it ends at the full value. */
  @field startAngle = 0;
  @field endAngle = 0;
  @field radius = 0;
  @field direction = ArcDirection.Clockwise;

  private _data?: RadialProgressData;
  private _lbFun?: (value: number, maximum: number) => string;
  private _value = 0;
  private _maximum = 0;
  private isDirty = false;
  private isStale = false;

  get data(): RadialProgressData | undefined {
    return this._data;
  }

  set data(data: RadialProgressData | undefined) {
    this._data = data;
    this.isDirty = true;
  }

  get curValue(): number {
    return this._value;
  }

  set curValue(value: number) {
    this._value = value;
    this.isStale = true;
  }

  /** The label's text, in place of "3/10". */
  set lbFun(lbFun: ((value: number, maximum: number) => string) | undefined) {
    this._lbFun = lbFun;
  }

  getRate(value: number, limit = this._maximum): number {
    return this._maximum ? MathUtil.clamp(value, 0, limit) / this._maximum : 0;
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.isDirty) {
      this.isDirty = false;
      this._maximum = this._data?.maxValue ?? 0;
      this.curValue = this._data?.curValue ?? 0;
    }
    if (!this.isStale) return;
    this.isStale = false;
    this.draw();
    if (this.progressLabel) {
      this.progressLabel.string = this._lbFun?.(this._value, this._maximum) ?? `${this._value}/${this._maximum}`;
    }
  }

  private draw(): void {
    if (!this.mask) return;
    const { radius, direction } = this;
    const turn = this.span * this.getRate(this._value);
    const start = MathHelper.degToRad(this.startAngle);
    const end = MathHelper.degToRad(this.startAngle + (direction === ArcDirection.Clockwise ? -turn : turn));
    this.mask.drawShape = graphics => {
      if (!turn) return; // browsers complain of shapes without an area, in each frame
      graphics.moveTo(0, 0);
      graphics.lineTo(Math.cos(start) * radius, Math.sin(start) * radius);
      graphics.arc(0, 0, radius, start, end, direction === ArcDirection.CounterClockwise);
      graphics.lineTo(0, 0);
      graphics.fill();
    };
  }

  /** Degrees of the full sector. Clockwise from an angle to the same one is a whole turn. */
  private get span(): number {
    const { startAngle: start, endAngle: end } = this;
    if (this.direction === ArcDirection.Clockwise) return start > end ? start - end : 360 - (end - start);
    return start > end ? 360 - (start - end) : end - start;
  }
}
