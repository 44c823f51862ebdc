import { RegisterClass } from '../../core/base/RegisterClass';
import { EffectDepthType } from '../../core/enums/EffectDepthType';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { RandomUtil } from '../../core/math/RandomUtil';
import type { PoolObject } from '../../core/pool/ObjectPool';
import { ResMgr } from '../../core/res/ResMgr';
import { Prefab } from '../../engine/assets/Prefab';
import { Skeleton } from '../../engine/components/Skeleton';
import type { Done } from '../../engine/drivers';
import { instantiate } from '../../engine/instantiate';
import type { PointLike, Vec3 } from '../../engine/math';
import { Node } from '../../engine/Node';
import { HeldAsset } from '../widgets/HeldAsset';
import { SpinePlayer } from '../widgets/SpinePlayer';
import { BattleFxLayer } from './EffectLayer';
import { EffectLifeTime } from './EffectLifeTime';
import { TimedParticleEffect } from './TimedParticleEffect';

/** Seconds that an effect lives unless its prefab says otherwise. */
const LIFE = 5;

/** Shows one effect: a prefab by its path, with a skeleton or particles, for some time. */
@RegisterClass('EffectPlayer')
export class EffectPlayer extends EventDispatcher implements PoolObject {
  private static count = 0;

  /** A new one for each use. */
  id = ++EffectPlayer.count;
  root = new Node('Effect');
  /** What is shown as soon as it is loaded. */
  resPath = '';
  /** What an effect layer gives to `init` when it takes the effect. */
  pendingPath = '';
  layer = BattleFxLayer.Top;
  /** Empty for the skeleton's own. */
  animation = '';
  /** Plays any of the skeleton's animations. */
  randomAnimation = false;
  isLoop = false;
  /** Seconds. The layer counts it down, but not that of a loop. */
  remainingLife = LIFE;
  /** Of this effect, whatever the speed of its stage. */
  speedFactor = 1;

  private _speed = 1;
  private _scale = 1;
  private _facing = EffectDepthType.Front;
  private _flipX = false;
  private _flipY = false;
  private loadId = 0;
  private shownPath = '';
  private readonly held = new HeldAsset<Prefab>();
  /** Made from the prefab, below the root. */
  protected effect?: Node;
  private skeleton?: Skeleton;

  get position(): Vec3 {
    return this.root.position;
  }

  set position(place: PointLike) {
    this.root.position = place;
  }

  /** Degrees. */
  get angle(): number {
    return this.root.angle;
  }

  set angle(angle: number) {
    this.root.angle = angle;
  }

  get scale(): number {
    return this._scale;
  }

  set scale(scale: number) {
    this._scale = scale;
    this.root.setScale(scale * this._facing, scale);
    const timed = this.particles;
    if (timed) timed.scale = scale;
  }

  /** `Back` mirrors the whole effect. */
  get facing(): EffectDepthType {
    return this._facing;
  }

  set facing(facing: EffectDepthType) {
    this._facing = facing;
    this.scale = this._scale;
  }

  /** Mirrors the picture in its place. */
  get flipX(): boolean {
    return this._flipX;
  }

  set flipX(flipX: boolean) {
    if (this._flipX !== flipX && this.effect) this.effect.scaleX *= -1;
    this._flipX = flipX;
  }

  get flipY(): boolean {
    return this._flipY;
  }

  set flipY(flipY: boolean) {
    if (this._flipY !== flipY && this.effect) this.effect.scaleY *= -1;
    this._flipY = flipY;
  }

  get speed(): number {
    return this._speed;
  }

  set speed(speed: number) {
    this._speed = speed;
    if (this.skeleton) this.skeleton.timeScale = speed;
    const timed = this.particles;
    if (timed) timed.speed = speed;
  }

  /** Of the stage. */
  setSpeed(speed: number): void {
    this.speed = this.speedFactor * speed;
  }

  init(path: string): void {
    this.cancelLoad();
    this.resPath = path;
    if (path === this.shownPath) return;
    if (path) this.loadId = ResMgr.resInstance.load(path, Prefab, this.onLoaded);
    else this.show(undefined);
  }

  /** From the beginning. */
  replay(): void {
    this.remainingLife = this.effect?.getComponentsInChildren(EffectLifeTime)[0]?.time ?? LIFE;
    const timed = this.particles;
    if (timed) {
      timed.enabled = false;
      timed.play();
    }
    this.playAnimation();
  }

  play(): void {
    this.speed = this._speed;
  }

  pause(): void {
    if (this.skeleton) this.skeleton.timeScale = 0;
  }

  stop(): void {
    this.pause();
    this.cancelLoad();
  }

  impl(): void {
    if (!this.root.isValid) this.root = new Node('Effect');
    this.id = ++EffectPlayer.count;
  }

  /** Taken again by whoever kept it with its prefab. It looks to the right, as a new one does. */
  reuse(): void {
    this.root.active = true;
    this.randomAnimation = false;
    this.facing = EffectDepthType.Front;
    this.flipX = false;
    this.flipY = false;
    this.id = ++EffectPlayer.count;
  }

  /** Kept with its prefab. */
  unuse(): void {
    this.cancelLoad();
    this.root.removeFromParent();
    this.root.active = false;
  }

  recover(): void {
    this.offAll();
    this.cancelLoad();
    this.show(undefined);
    this.root.destroy();
    this.resPath = '';
    this.pendingPath = '';
    this.layer = BattleFxLayer.Top;
    this.animation = '';
    this.randomAnimation = false;
    this.isLoop = false;
    this.remainingLife = LIFE;
    this.speedFactor = 1;
    this._speed = 1;
    this._scale = 1;
    this._facing = EffectDepthType.Front;
    this._flipX = false;
    this._flipY = false;
  }

  private readonly onLoaded: Done<Prefab> = (_error, prefab) => {
    this.loadId = 0;
    if (prefab) this.show(prefab);
  };

  /** In place of what was there before. */
  protected show(prefab: Prefab | undefined): void {
    this.effect?.destroy();
    this.effect = prefab && instantiate(prefab);
    this.shownPath = prefab ? this.resPath : '';
    this.held.set(prefab);
    this.skeleton = this.effect?.getComponentsInChildren(Skeleton)[0];
    if (!this.effect) return;
    this.root.addChild(this.effect);
    if (this._flipX) this.effect.scaleX *= -1;
    if (this._flipY) this.effect.scaleY *= -1;
    this.skeleton?.setCompletionListener(() => {
      if (!this.isLoop) this.remainingLife = 0;
    });
    if (this.skeleton instanceof SpinePlayer) this.skeleton.setReadyCallback(() => this.playAnimation());
    this.replay();
    this.scale = this._scale;
    this.speed = this._speed;
  }

  private playAnimation(): void {
    const { skeleton } = this;
    if (!skeleton) return;
    const any = this.randomAnimation && RandomUtil.pick(skeleton.skeleton?.data.animations)?.name;
    const own = (skeleton instanceof SpinePlayer && skeleton.defaultAction) || skeleton.animation;
    skeleton.setAnimation(0, any || this.animation || own || skeleton.defaultAnimation, this.isLoop);
  }

  private get particles(): TimedParticleEffect | undefined {
    return this.effect?.getComponentsInChildren(TimedParticleEffect)[0];
  }

  private cancelLoad(): void {
    ResMgr.resInstance.cancelLoad(this.loadId);
    this.loadId = 0;
  }
}
