import { RegisterClass } from '../../../core/base/RegisterClass';
import { MathUtil } from '../../../core/math/MathUtil';
import { field } from '../../../engine/fields';
import type { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { BallHit, type ShootBall, shotTime } from './ShootBall';
import { ShotWatcherComponent } from './ShotWatcherComponent';

/** What the keeper covers, to the right of the node and above it. */
const WIDTH = 50;
const HEIGHT = 100;
/** In front of the keeper, where the ball is noticed. */
const NOTICE = 50;
const LONGEST_DIVE = 75;
/** Seconds until the keeper dives, and of the dive. */
const REACTION = 0.1;
const DIVE = 0.3;

/** Walks up and down in the goal, and dives for the ball. */
@RegisterClass('ShootKeeper')
export class ShootKeeper extends ShotWatcherComponent {
  @field figure!: SpineModelComponent;
  private x1 = 0;
  private x2 = 0;
  private speed = 0;
  /** To the right; 0 while the keeper stands. */
  private velocity = 0;
  private hasNoticed = false;
  /** Since the ball was noticed. */
  private time = 0;
  private from = 0;
  private way = 0;
  private isPassed = false;

  init(x1: number, x2: number, speed: number): void {
    Object.assign(this, { x1, x2, speed, hasNoticed: false, isPassed: false });
    this.node.zIndex = 165;
    this.figure.loopAction('yidong', true);
  }

  play(): void {
    this.velocity = this.speed;
  }

  stop(): void {
    this.velocity = 0;
  }

  override update(dt: number): void {
    const { node, velocity } = this;
    if (this.hasNoticed) {
      this.time += shotTime(dt);
      node.x = this.from + this.way * MathUtil.clamp((this.time - REACTION) / DIVE, 0, 1);
    }
    if (!velocity) return;
    node.x += velocity * dt;
    if (velocity < 0 ? node.x < this.x1 : node.x > this.x2) this.velocity = -velocity;
  }

  override watch(ball: ShootBall): boolean {
    const { node } = this;
    const { x, y } = ball.endPos;
    if (this.isPassed) return false;
    if (!this.hasNoticed) {
      if (ball.node.y > node.y - NOTICE) this.dive(x - node.x);
      return false;
    }
    if (ball.node.y <= y - 20) return false;
    this.isPassed = true;
    const isSaved = x >= node.x && x <= node.x + WIDTH && ball.shotHeight >= 0 && ball.shotHeight <= HEIGHT;
    if (isSaved) ball.bounce(BallHit.Frame);
    return isSaved;
  }

  private dive(way: number): void {
    this.stop();
    this.hasNoticed = true;
    this.time = 0;
    this.from = this.node.x;
    this.way = MathUtil.clamp(way, -LONGEST_DIVE, LONGEST_DIVE);
    this.figure.playActionOnce(way > 0 ? 'pujiu1' : 'pujiu2');
  }
}
