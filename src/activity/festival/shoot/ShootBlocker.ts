import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { field } from '../../../engine/fields';
import type { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';
import { BallHit, type ShootBall } from './ShootBall';
import { ShotWatcherComponent } from './ShotWatcherComponent';

interface BlockerStyle {
  /** Heights of shots that the defender stops. */
  from: number;
  to: number;
  model: string;
  scale: number;
  idle: string;
  /** When the ball passes by, and when it comes close. */
  far: string;
  near: string;
}

const tall = { model: ResPath.modelPath('1006/1006'), scale: 0.36 };
const small = { model: ResPath.modelPath('1016/1016'), scale: 0.27 };

// biome-ignore format: a table
export const blockerStyles: readonly BlockerStyle[] = [
  { from: 0, to: 70, ...tall, idle: 'daiji', far: 'daiji', near: 'gongji' },
  { from: 35, to: 105, ...tall, idle: 'daiji', far: 'tiaowu', near: 'shengli' },
  { from: 0, to: 49, ...small, idle: 'jingzhi', far: 'xiadun1', near: 'xiadun2' },
];

const HALF_WIDTH = 25;
/** In front of the defender, where the ball is noticed. */
const NOTICE = 150;
/** Progress of the ball that the defender foresees, and how far it may then be for a try. */
const FORESIGHT = 0.2;
const CLOSE = 50;
/** Share of their height at which the ball is past them. */
const PAST = 0.7;

/** Stands in a row before the goal. */
@RegisterClass('ShootBlocker')
export class ShootBlocker extends ShotWatcherComponent {
  @field figure!: SpineModelComponent;
  private style = blockerStyles[0]!;
  private hasNoticed = false;
  private isPassed = false;
  private past = PAST;

  /** From 1 on. */
  init(style: number): void {
    this.style = blockerStyles[style - 1]!;
    this.hasNoticed = this.isPassed = false;
    this.past = PAST;
    this.node.zIndex = -this.node.y;
    this.drawAll(-this.height);
    const { figure } = this;
    figure.source = this.style.model;
    figure.scale = this.style.scale;
    figure.defaultAction = this.style.idle;
    figure.loopAction(this.style.idle, true);
  }

  private get height(): number {
    return this.style.to - this.style.from;
  }

  /** The defenders are all in front of the ball, or all behind it. */
  private drawAll(shift: number): void {
    this.node.parent!.zIndex = 500 - this.node.y + shift;
  }

  override watch(ball: ShootBall): boolean {
    const { x, y } = this.node;
    if (this.isPassed) return false;
    if (!this.hasNoticed) {
      if (ball.node.y > y - NOTICE) this.notice(ball);
      return false;
    }
    if (ball.node.y <= y + this.height * this.past) return false;
    this.isPassed = true;
    const { from, to } = this.style;
    const isHit = Math.abs(ball.node.x - x) < HALF_WIDTH && ball.shotHeight > from && ball.shotHeight < to;
    if (isHit) ball.bounce(BallHit.Player);
    return isHit;
  }

  private notice(ball: ShootBall): void {
    this.hasNoticed = true;
    const { from, far, near } = this.style;
    const isClose = Math.abs(ball.predict(FORESIGHT).x - this.node.x) <= CLOSE;
    this.figure.playActionOnce(isClose ? near : far, undefined, true, 2.5);
    if (ball.shotHeight >= from) return;
    this.drawAll(this.height); // it goes through below the feet
    this.past = 0;
  }
}
