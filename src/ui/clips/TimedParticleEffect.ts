import { RegisterClass } from '../../core/base/RegisterClass';
import { EventComponent } from '../../core/events/EventComponent';
import { ParticleSystem } from '../../engine/components/ParticleSystem';
import { field } from '../../engine/fields';

export enum TimedEffectEvent {
  End = 0,
}

/** A particle system as its prefab has it. */
interface TimedEffectEntry {
  readonly system: ParticleSystem;
  readonly life: number;
  readonly lifeVar: number;
  readonly speed: number;
  readonly rate: number;
}

/** Particles that fly for some time. Then the node is switched off, and `TimedEffectEvent.End` comes. */
@RegisterClass('TimedParticleEffect')
export class TimedParticleEffect extends EventComponent {
  /** Seconds. */
  @field life = 5;
  private remaining = 0;
  private _scale = 1;
  private _speed = 1;
  private entries: readonly TimedEffectEntry[] = [];

  override onLoad(): void {
    super.onLoad();
    this.entries = this.node.getComponentsInChildren(ParticleSystem).map(system => {
      const { life, lifeVar, speed, rate } = system;
      return { system, life, lifeVar, speed, rate };
    });
    this.applySpeed();
  }

  override onEnable(): void {
    super.onEnable();
    this.remaining = this.life;
    for (const { system } of this.entries) system.reset();
  }

  override onDisable(): void {
    for (const { system } of this.entries) system.stopEmitting();
    super.onDisable();
  }

  /** For so many seconds, or as long as before. */
  play(life = -1): void {
    if (life > 0) this.life = life;
    this.node.active = true;
    this.enabled = true;
  }

  override update(dt: number): void {
    this.remaining -= dt;
    if (this.remaining > 0) return;
    this.node.active = false;
    this.enabled = false;
    this.emit(TimedEffectEvent.End);
  }

  /** The size that its player has given it. */
  get scale(): number {
    return this._scale;
  }

  set scale(scale: number) {
    if (scale > 0) this._scale = scale;
  }

  /** Faster particles live shorter, and more of them come. */
  get speed(): number {
    return this._speed;
  }

  set speed(speed: number) {
    if (speed <= 0 || speed === this._speed) return;
    this._speed = speed;
    this.applySpeed();
  }

  /** Also once they are there: the speed may have come before the node was seen. */
  private applySpeed(): void {
    const speed = this._speed;
    for (const { system, ...own } of this.entries) {
      system.life = own.life / speed;
      system.lifeVar = own.lifeVar / speed;
      system.speed = own.speed * speed;
      system.rate = own.rate * speed;
    }
  }
}
