import { Color } from '../Color';
import { field } from '../fields';
import { moveComponents, SystemOrder } from '../frameSystems';
import { Vec2 } from '../math';
import { registerClass } from '../registry';
import { RenderComponent } from './RenderComponent';

/** One that flies, for the display: where it is from the node's origin, and how it looks now. */
export interface Particle {
  x: number;
  y: number;
  scale: number;
  readonly color: Color;
  speedX: number;
  speedY: number;
  age: number;
  life: number;
}

const live = moveComponents(SystemOrder.Particle);

/**
 * Sends out particles as soon as it is enabled. When it has stopped and the last one is gone, its node hears "finished".
 * A `…Var` is how far the value before it may differ, either way.
 */
export class ParticleSystem extends RenderComponent {
  /** Seconds that a particle lives. */
  @field life = 1;
  @field lifeVar = 0;
  /** Units a second. */
  @field speed = 100;
  @field speedVar = 0;
  /** Particles a second. */
  @field rate = 10;
  /** Degrees, counter-clockwise from the right. */
  @field direction = 90;
  @field directionVar = 180;
  @field gravity = new Vec2();
  /** Seconds that it sends out particles; below 0 without end. */
  @field duration = -1;
  @field maxCount = 150;
  @field startScale = 1;
  @field endScale = 0;
  @field startColor = new Color();
  @field endColor = new Color(255, 255, 255, 0);

  private flying: Particle[] = [];
  private isOn = true;
  private isOver = false;
  private elapsed = 0;
  /** Particles that are due, and the part of the next one. */
  private due = 0;

  get particles(): readonly Particle[] {
    return this.flying;
  }

  override onEnable(): void {
    super.onEnable();
    live.add(this);
  }

  override onDisable(): void {
    super.onDisable();
    live.delete(this);
  }

  /** From the beginning, without what still flies. */
  reset(): void {
    this.flying = [];
    this.isOn = true;
    this.isOver = false;
    this.elapsed = 0;
    this.due = 0;
    this.lookChanged();
  }

  /** What flies lives on. */
  stopEmitting(): void {
    this.isOn = false;
  }

  /** Called by the engine in each frame. */
  advance(dt: number): void {
    if (this.isOver) return;
    for (const particle of this.flying) this.move(particle, dt);
    this.flying = this.flying.filter(particle => particle.age < particle.life);
    if (this.isOn) this.sendOut(dt);
    this.lookChanged();
    this.isOver = !this.isOn && !this.flying.length;
    if (this.isOver) this.node.emit('finished');
  }

  private sendOut(dt: number): void {
    const left = this.duration < 0 ? dt : Math.min(dt, this.duration - this.elapsed);
    this.elapsed += dt;
    this.due += left * this.rate;
    // Frames of 1/60 s do not add up to whole particles exactly.
    for (; this.due > 1 - 1e-9; this.due--) if (this.flying.length < this.maxCount) this.flying.push(this.create());
    if (this.duration >= 0 && this.elapsed >= this.duration) this.stopEmitting();
  }

  protected create(): Particle {
    const speed = vary(this.speed, this.speedVar);
    const direction = (vary(this.direction, this.directionVar) * Math.PI) / 180;
    return {
      x: 0,
      y: 0,
      scale: this.startScale,
      color: this.startColor.clone(),
      speedX: Math.cos(direction) * speed,
      speedY: Math.sin(direction) * speed,
      age: 0,
      life: Math.max(0, vary(this.life, this.lifeVar)),
    };
  }

  protected move(particle: Particle, dt: number): void {
    const { startScale, endScale, startColor, endColor, gravity } = this;
    particle.age += dt;
    particle.speedX += gravity.x * dt;
    particle.speedY += gravity.y * dt;
    particle.x += particle.speedX * dt;
    particle.y += particle.speedY * dt;
    const ratio = Math.min(1, particle.age / particle.life);
    particle.scale = startScale + (endScale - startScale) * ratio;
    for (const channel of ['r', 'g', 'b', 'a'] as const) {
      particle.color[channel] = startColor[channel] + (endColor[channel] - startColor[channel]) * ratio;
    }
  }
}

const vary = (value: number, by: number) => value + by * (2 * Math.random() - 1);

registerClass('ParticleSystem', ParticleSystem);
