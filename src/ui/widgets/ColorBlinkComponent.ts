import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import { type Tween, tween } from '../../engine/tween';

/** Its node goes from one colour to the other and back, without end. */
@RegisterClass('ColorBlinkComponent')
export class ColorBlinkComponent extends BaseComponent {
  private colors: readonly Color[] = [new Color(), new Color()];
  private _interval = 1;
  /** Those of the first two colours, for good. */
  private opacities?: readonly number[];
  private blinking?: Tween;

  @field
  get color_1(): Color {
    return this.colors[0]!;
  }

  set color_1(color: Color) {
    this.colors = [color.clone(), this.color_2];
    if (this.isLive) this.play();
  }

  @field
  get color_2(): Color {
    return this.colors[1]!;
  }

  set color_2(color: Color) {
    this.colors = [this.color_1, color.clone()];
    if (this.isLive) this.play();
  }

  /** Seconds from one to the other. */
  @field
  get interval(): number {
    return this._interval;
  }

  set interval(interval: number) {
    this._interval = interval;
    if (this.isLive) this.play();
  }

  override onEnable(): void {
    super.onEnable();
    this.play();
  }

  override onDisable(): void {
    super.onDisable();
    this.blinking?.stop();
  }

  private play(): void {
    if (!this.opacities) {
      this.opacities = this.colors.map(({ a }) => a);
      for (const color of this.colors) color.a = 255;
    }
    this.blinking?.stop();
    this.node.color = this.color_1;
    this.node.opacity = this.color_1.a;
    const [there, back] = [1, 0].map(i => {
      const { r, g, b } = this.colors[i]!;
      return { color: { r, g, b }, opacity: this.opacities![i]! };
    });
    this.blinking = tween(this.node).to(this.interval, there!).to(this.interval, back!).repeatForever().start();
  }
}
