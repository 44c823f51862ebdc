import { RegisterClass } from '../../../core/base/RegisterClass';
import { MathUtil } from '../../../core/math/MathUtil';
import { Sprite } from '../../../engine/components/Sprite';
import { field } from '../../../engine/fields';
import { OwnMaterial } from '../../widgets/OwnMaterial';

/** Lets the picture of its node grow brighter and darker in turn. */
@RegisterClass('ShaderCoefComponent')
export class ShaderCoefComponent extends OwnMaterial {
  protected readonly effect = 'brighten';
  /** 最大加成系数: added to the colours; 1 would make them white. */
  @field maxCoef = 0.5;
  /** Seconds from the darkest to the brightest. */
  @field period = 1;
  private _minCoef = -0.5;
  private coef = 0;
  private direction = 1;

  /** 最小加成系数: at -1 nothing is left. */
  @field
  get minCoef(): number {
    return Math.max(-1, this._minCoef);
  }

  set minCoef(coef: number) {
    this._minCoef = coef;
  }

  override onEnable(): void {
    super.onEnable();
    this.coef = 0;
    this.direction = 1;
  }

  override update(dt: number): void {
    super.update(dt);
    const { minCoef, maxCoef, renderer } = this;
    if (!(renderer instanceof Sprite) || !renderer.frame?.texture?.loaded) return;
    const coef = this.coef + (this.direction * dt * (maxCoef - minCoef)) / this.period;
    this.coef = MathUtil.clamp(coef, minCoef, maxCoef);
    if (coef >= maxCoef) this.direction = -1;
    if (coef <= minCoef) this.direction = 1;
    this.material?.set('coef', this.coef);
  }

  protected values() {
    return { coef: 0 };
  }
}
