/*
 * Holds the colour and width of an outline, and has the label on the same node measured anew when
 * either changes or the outline is switched on or off, since the width adds to the label's size.
 */
import { Color } from '../Color';
import { Component } from '../Component';
import { field } from '../fields';
import { registerClass } from '../registry';
import type { Label } from './Label';

/** An edge around the letters of the label on the same node. */
export class LabelOutline extends Component {
  private _color: Readonly<Color> = Color.BLACK;
  private _width = 1;

  @field
  get color(): Color {
    return this._color.clone();
  }

  set color(value: Readonly<Color>) {
    this._color = value.clone();
    this.changed();
  }

  @field
  get width(): number {
    return this._width;
  }

  set width(value: number) {
    this._width = value;
    this.changed();
  }

  override onEnable(): void {
    this.changed();
  }

  override onDisable(): void {
    this.changed();
  }

  private changed(): void {
    // Looked up by its registered name: Label.ts imports this class, so importing `Label` as a
    // value would close a circle.
    (this.node?.getComponent('Label') as Label | undefined)?.remeasure();
  }
}

registerClass('LabelOutline', LabelOutline);
