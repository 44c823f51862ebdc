import { RegisterClass } from '../../core/base/RegisterClass';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import { Vec2 } from '../../engine/math';
import { OwnMaterial } from './OwnMaterial';

/** Gives the picture or text of its node a shadow. */
@RegisterClass('ShadowEffect')
export class ShadowEffect extends OwnMaterial {
  protected readonly effect = 'shadow';
  private _color = new Color(0, 0, 0);
  private _offset = new Vec2();
  private _blur = 0;

  @field
  get color(): Color {
    return this._color.clone();
  }

  set color(color: Readonly<Color>) {
    this._color = color.clone();
    this.material?.set('color', this._color);
  }

  @field
  get offset(): Vec2 {
    return this._offset.clone();
  }

  set offset(offset: Vec2) {
    this._offset = offset.clone();
    this.material?.set('offset', this._offset);
  }

  @field
  get blur(): number {
    return this._blur;
  }

  set blur(blur: number) {
    this._blur = blur;
    this.material?.set('blur', blur);
  }

  protected values() {
    return { color: this._color, offset: this._offset, blur: this._blur };
  }
}
