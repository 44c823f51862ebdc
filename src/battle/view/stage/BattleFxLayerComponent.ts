/*
 * Holds the effects that are on show, by id, and hangs each under one of three nodes according to
 * its layer. Speed, play and pause are passed on to all of them. An effect belongs to this
 * component from `addEffect` until it is removed, runs out of life or everything is cleared; then
 * it goes back to `EffectPool`. `update` counts the lives down and from time to time has the pool
 * purged. Calls for an unknown id do nothing.
 */
import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { PointLike, Vec3 } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import { BattleFxLayer, type EffectLayer } from '../../../ui/clips/EffectLayer';
import type { EffectPlayer } from '../../../ui/clips/EffectPlayer';
import { EffectIdleSeconds, EffectPool } from './EffectPool';

/** Seconds between two looks at the effects' lives. */
const LIFE_STEP = 1;

/** The effects of a battle: behind its units, before them, and above all. */
@RegisterClass('BattleFxLayerComponent')
export class BattleFxLayerComponent extends BaseComponent implements EffectLayer {
  @field bgLayer?: Node;
  @field topLayer?: Node;
  @field msgLayer?: Node;
  /** Nobody watches: new effects go straight back to their pool. */
  skipping = false;

  private readonly effects = new Map<number, EffectPlayer>();
  private speed = 1;
  private lifeTime = 0;
  private purgeTime = 0;

  addEffect(effect: EffectPlayer): void {
    // An id that is already shown is left as it is, neither restarted nor replaced.
    if (this.effects.has(effect.id)) return;
    if (this.skipping) {
      EffectPool.Ins.put(effect);
      return;
    }
    // An effect that joins a running battle takes over its present speed.
    effect.setSpeed(this.speed);
    // A path that is still pending is initialised only now, and emptied so that it is not done
    // again.
    if (effect.pendingPath) effect.init(effect.pendingPath);
    effect.pendingPath = '';
    this.effects.set(effect.id, effect);
    this.layerOf(effect)?.addChild(effect.root);
    effect.replay();
  }

  removeEffect(id: number): void {
    const effect = this.effects.get(id);
    if (!effect) return;
    this.effects.delete(id);
    EffectPool.Ins.put(effect);
  }

  setEffectPos(id: number, place: PointLike): void {
    const effect = this.effects.get(id);
    if (effect) effect.position = place;
  }

  getEffectPos(id: number): Vec3 | undefined {
    return this.effects.get(id)?.position;
  }

  setEffectAngle(id: number, angle: number): void {
    const effect = this.effects.get(id);
    if (effect) effect.angle = angle;
  }

  play(): void {
    for (const effect of this.effects.values()) effect.play();
  }

  pause(): void {
    for (const effect of this.effects.values()) effect.pause();
  }

  setSpeed(speed: number): void {
    this.speed = speed;
    for (const effect of this.effects.values()) effect.setSpeed(speed);
  }

  clear(): void {
    // The ids are copied first, because `removeEffect` deletes from the map.
    for (const id of [...this.effects.keys()]) this.removeEffect(id);
  }

  override update(dt: number): void {
    this.lifeTime += dt;
    if (this.lifeTime >= LIFE_STEP) {
      // The whole time gathered is taken off, not just one step: with frames of 0.4 seconds that
      // is 1.2, and nothing is lost. An effect may therefore outlast its life by a little more
      // than a second.
      this.removeExpired(this.lifeTime);
      this.lifeTime = 0;
    }
    this.purgeTime += dt;
    if (this.purgeTime < EffectIdleSeconds) return;
    this.purgeTime = 0;
    EffectPool.Ins.purge();
  }

  override onDestroy(): void {
    // What is still shown goes back to the pool before the component ends.
    this.clear();
    super.onDestroy();
  }

  private removeExpired(dt: number): void {
    for (const [id, effect] of [...this.effects]) {
      // Loops have no end of their own; they stay until `removeEffect` or `clear`.
      if (effect.isLoop) continue;
      effect.remainingLife -= dt;
      if (effect.remainingLife <= 0) this.removeEffect(id);
    }
  }

  private layerOf({ layer }: EffectPlayer): Node | undefined {
    if (layer === BattleFxLayer.Bottom) return this.bgLayer;
    // Whatever is neither `Bottom` nor `MSG` goes to the top layer.
    return layer === BattleFxLayer.MSG ? this.msgLayer : this.topLayer;
  }
}
