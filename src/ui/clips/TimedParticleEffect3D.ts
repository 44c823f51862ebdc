/*
 * Drives all particle systems below its node from one countdown. `onLoad` collects the systems,
 * `onEnable` starts the countdown, and `update` either destroys the node or starts the next round
 * when it runs out.
 */
import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { ParticleSystem } from '../../engine/components/ParticleSystem';
import { field } from '../../engine/fields';

/** This `Scale` shows particles as large as they are. */
const FULL_SIZE = 100;

/**
 * Particles that begin anew whenever their time is over, or go then with their node. Unless they are played, they first
 * wait for as long.
 */
@RegisterClass('TimedParticleEffect3D')
export class TimedParticleEffect3D extends BaseComponent {
  /** Seconds. */
  @field life = 5;
  @field Scale = FULL_SIZE;
  private remaining = 0;
  private destroyAtEnd = false;
  private playing = false;
  private _scale = 1;
  private systems: readonly ParticleSystem[] = [];

  override onLoad(): void {
    super.onLoad();
    this.systems = this.node.getComponentsInChildren(ParticleSystem);
    // Needs `systems` filled first, because the setter resizes their nodes.
    this.scale = this.Scale;
  }

  override onEnable(): void {
    super.onEnable();
    this.remaining = this.life;
    // A node switched off while playing starts over with the full `life`, even if `play` was given
    // another time.
    if (this.playing) this.play(this.remaining, this.destroyAtEnd);
    else this.silence();
  }

  override onDisable(): void {
    this.silence();
    super.onDisable();
  }

  play(life = 5, destroyAtEnd = true): void {
    this.remaining = life;
    this.destroyAtEnd = destroyAtEnd;
    this.playing = true;
    for (const system of this.systems) system.reset();
  }

  stop(): void {
    if (this.playing) this.silence();
    this.playing = false;
  }

  private silence(): void {
    for (const system of this.systems) {
      system.reset();
      // Has to follow `reset`, which `play` uses to start the particles.
      system.stopEmitting();
    }
  }

  override update(dt: number): void {
    this.remaining -= dt;
    if (this.remaining > 0) return;
    // Unless `play` has asked for it, this is false, so the node stays and rounds of `life`
    // seconds repeat.
    if (this.destroyAtEnd) this.node.destroy();
    else this.play(this.life, false);
  }

  get scale(): number {
    return this._scale;
  }

  set scale(scale: number) {
    if (scale <= 0) return;
    this._scale = scale;
    // A scale of 50 gives the nodes 0.5.
    for (const { node } of this.systems) node.setScale(scale / FULL_SIZE);
  }
}
