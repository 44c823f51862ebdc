import { LogObject } from '../../core/base/LogObject';
import { RegisterClass } from '../../core/base/RegisterClass';
import { List } from '../../core/collections/List';
import type { EffectDepthType } from '../../core/enums/EffectDepthType';
import type { PointLike } from '../../engine/math';
import { battlePort } from './battlePort';
import { BattleFxLayer, type EffectLayer } from './EffectLayer';

/** Effects that come and go together. */
@RegisterClass('EffectGroup')
export class EffectGroup extends LogObject {
  playing = false;
  done = false;
  speed = 1;
  protected host?: EffectLayer;
  /** By id: a layer may have let an effect go, and then somebody else has it under another one. */
  private readonly effectIds = new List<number>();

  /** The subject is for subclasses. */
  bind(_subject: object | undefined, host: EffectLayer | undefined): void {
    this.effectIds.clear();
    this.host = host;
    this.play();
  }

  /** Answers with the effect's id. */
  add(
    path: string,
    animation: string,
    place: PointLike,
    scale: number,
    facing: EffectDepthType,
    isLoop = false,
  ): number {
    const effect = battlePort.takeEffect(path);
    effect.init(path);
    effect.animation = animation;
    effect.position = place;
    effect.angle = 0;
    effect.scale = scale;
    effect.speedFactor = 1;
    effect.flipX = false;
    effect.flipY = false;
    effect.facing = facing;
    effect.layer = BattleFxLayer.Top;
    effect.isLoop = isLoop;
    this.effectIds.add(effect.id);
    this.host?.addEffect(effect);
    return effect.id;
  }

  remove(id: number): void {
    if (!this.effectIds.contains(id)) return;
    this.effectIds.remove(id);
    this.host?.removeEffect(id);
  }

  play(): void {
    this.playing = true;
  }

  pause(): void {
    this.playing = false;
  }

  setSpeed(speed: number): void {
    this.speed = speed;
  }

  reset(): void {
    this.playing = false;
    this.done = false;
  }

  clear(): void {
    this.reset();
    this.speed = 1;
    for (const id of this.effectIds.toArray()) this.remove(id);
  }
}
