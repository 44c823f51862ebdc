import { RegisterClass } from '../../../core/base/RegisterClass';
import { MathUtil } from '../../../core/math/MathUtil';
import { field } from '../../../engine/fields';
import { Vec2 } from '../../../engine/math';
import { Flippable } from '../../widgets/Flippable';
import { SpinePlayer, SpineQualityType } from '../../widgets/SpinePlayer';

/** What a figure does, and its animation. */
export const ModelActionName = {
  /** Stands. */
  DJ: 'daiji',
  PB: 'daiji',
  /** Attacks. */
  GJ: 'gongji',
  SJ: 'gongji',
  /** Casts its skill. */
  CJ: 'jineng',
  HH: 'jineng',
  XJ: 'jineng',
  XJ2: 'jineng',
  PB2: 'jineng',
  /** Is hit. */
  SK: 'shouji',
  SK2: 'shouji',
} as const;

/** Bones of figures are placed in a larger space than the screen's. */
const BONE_SCALE = 0.46;
const HIT_Y = 230;
const TOP_Y = 460;

const actionOf = (name: string) => (ModelActionName as Readonly<Record<string, string | undefined>>)[name] ?? name;

/**
 * A hero or monster. It stands, and returns to that after everything that it does once:
 *
 *     model.playActionOnce(ModelActionName.GJ, () => this.showDamage());
 */
@RegisterClass('SpineModelComponent')
export class SpineModelComponent extends Flippable(SpinePlayer) {
  /** What it returns to. */
  @field override defaultAction: string = ModelActionName.DJ;
  @field defaultSpeed = 1;
  protected override _spineQuality = SpineQualityType.HIGH;
  private _useMipmaps = false;
  private hitY = HIT_Y;
  private topY = TOP_Y;

  /** Of the action that ends. */
  private backToDefault = true;
  private onEnd?: () => void;
  /** Of the first action, and whenever it returns to the default one. */
  private idleSpeed = 1;
  private idleMix = 0;

  /** For figures that are shown much smaller than they are drawn. */
  get useMipmaps(): boolean {
    return this._useMipmaps;
  }

  set useMipmaps(on: boolean) {
    this._useMipmaps = on;
    for (const texture of this.data?.textures ?? []) {
      if (MathUtil.isPow2(texture.width) && MathUtil.isPow2(texture.height)) texture.mipmaps = on;
    }
  }

  /** Where effects hit it, from its node. */
  getHitPos(): Vec2 {
    return new Vec2(0, this.hitY * this.scale);
  }

  /** Where its life bar stands. */
  getTopPos(): Vec2 {
    return new Vec2(0, this.topY * this.scale);
  }

  // ---------------------------------------------------------------- actions

  /**
   * What it does already goes on, unless `force` is set. `onEnd` is only for what doesn't loop, and comes after the
   * return to the default action. A figure that lacks the animation goes on with what it does.
   */
  playAction(
    name: string,
    loop = true,
    force = false,
    backToDefault = true,
    onEnd?: () => void,
    speed = 1,
    mix = 0,
  ): void {
    if (this.isReady) {
      if (!name) return;
      this.timeScale = speed;
      if (!force && name === this._action && loop === this._isLoop) return;
    } else {
      this.idleSpeed = speed;
      this.idleMix = mix;
    }
    this._action = name;
    this._isLoop = loop;
    if (this.lacks(name)) return;
    this.backToDefault = backToDefault;
    this.onEnd = onEnd;
    if (!this.isReady) return;
    const before = this.current()?.name ?? '';
    if (mix > 0 && before !== name) this.setMix(before, name, mix);
    this.awaitEnd();
    this.setAnimation(0, name, loop);
  }

  loopAction(name: string, force = false, speed = 1, mix = 0): void {
    this.playAction(name, true, force, false, undefined, speed, mix);
  }

  /** Begins anew, even if it does the same already. */
  playActionOnce(name: string, onEnd?: () => void, backToDefault = true, speed = 1, mix = 0): void {
    this.playAction(name, false, true, backToDefault, onEnd, speed, mix);
  }

  private awaitEnd(): void {
    this.setCompletionListener(this._isLoop ? undefined : () => this.endAction());
  }

  private endAction(): void {
    const { onEnd } = this;
    this.onEnd = undefined;
    this.setCompletionListener(undefined);
    if (this.backToDefault) this.loopAction(this.defaultAction, true, this.idleSpeed, this.idleMix);
    onEnd?.();
  }

  // ---------------------------------------------------------------- loading

  override onLoad(): void {
    if (!this._action) {
      this._action = actionOf(this.animation || this.defaultAnimation || this.defaultAction);
      this._isLoop = this.loop;
      this.idleSpeed = this.defaultSpeed;
    }
    super.onLoad();
    if (this.isReady) this.prepare();
  }

  protected override onReady(): void {
    this.prepare();
    super.onReady();
  }

  private prepare(): void {
    this.timeScale = this.idleSpeed;
    if (!this.timeOut) this.awaitEnd(); // else somebody waits by `playOnce`
    this.hitY = this.heightOf('hit') ?? HIT_Y;
    this.topY = this.heightOf('top') ?? TOP_Y;
    this.useMipmaps = this._useMipmaps;
  }

  private heightOf(name: string): number | undefined {
    const bone = this.bone(name);
    return bone && bone.y * BONE_SCALE;
  }
}
