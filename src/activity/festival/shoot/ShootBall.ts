import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { EaseType } from '../../../core/enums/EaseType';
import { Easing } from '../../../core/math/Easing';
import { MathUtil } from '../../../core/math/MathUtil';
import { field } from '../../../engine/fields';
import { type PointLike, Vec2 } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';

const ease = Easing.getEase(EaseType.OutQuint)!;
const LONGEST_STEP = 1 / 30;

/** Seconds of a frame in which a shot goes on. In a longer one the ball would pass by who stands in its way. */
export const shotTime = (dt: number): number => Math.min(dt, LONGEST_STEP);

/** What has stopped it: animations of its light. */
export enum BallHit {
  Player = 'shouji',
  Frame = 'bao1',
}

@RegisterClass('ShootBall')
export class ShootBall extends BaseComponent {
  @field picture!: Node;
  @field light!: SpinePlayer;
  /** Its curve, from `a` towards `b` to `c`. The wind adds to it. */
  a = new Vec2();
  b = new Vec2();
  c = new Vec2();
  wind = new Vec2();
  /** Above the ground, where it crosses the goal line. */
  shotHeight = 0;

  /** 0 to 1. */
  private progress = 0;
  /** Progress in a second. */
  private speed = 0;

  get endPos(): Vec2 {
    return this.c.add(this.wind);
  }

  /** Lies there and waits. */
  init(place: PointLike, wind: Vec2): void {
    this.stop();
    this.wind = wind;
    this.node.position = place;
    this.node.scale = 1;
    this.node.zIndex = 200;
    this.picture.opacity = 255;
    this.light.setCompletionListener(undefined);
    this.light.node.opacity = 0;
  }

  shoot(speed: number): void {
    this.progress = 0;
    this.speed = speed;
    this.node.position = this.a;
  }

  stop(): void {
    this.progress = this.speed = 0;
  }

  /** The shot ends in a burst. */
  bounce(hit: BallHit): void {
    this.speed = 0;
    this.picture.opacity = 0;
    this.light.node.opacity = 255;
    this.light.playOnce(hit, () => {
      this.light.node.opacity = 0;
    });
  }

  /** Where it will be so much later, without the wind. */
  predict(progress: number): Vec2 {
    return this.at(ease(Math.min(this.progress + progress, 1)));
  }

  private at(share: number): Vec2 {
    return MathUtil.bezier2(this.a, this.b, this.c, share);
  }

  override update(dt: number): void {
    if (!this.speed || this.progress >= 1) return;
    this.progress = Math.min(1, this.progress + this.speed * shotTime(dt));
    const { node } = this;
    const share = ease(this.progress);
    node.position = this.at(share).add(this.wind.mul(share));
    node.zIndex = 500 - node.y;
    node.scale = 1 - Math.min(node.y - this.a.y, 1000) / 1600;
  }
}
