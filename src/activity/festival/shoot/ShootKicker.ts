import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { type PointLike, Vec2 } from '../../../engine/math';
import type { SpineModelComponent } from '../../../ui/common/model/SpineModelComponent';

/** From the ball, before the player has chosen. */
const DISTANCE = 60;

/** Whom the player leads around the ball. */
@RegisterClass('ShootKicker')
export class ShootKicker extends BaseComponent {
  @field figure!: SpineModelComponent;
  private ballX = 0;

  /** Stands behind the ball, as seen from the goal. */
  init(ball: PointLike, goal: PointLike): void {
    this.ballX = ball.x;
    const place = new Vec2(ball.x - goal.x, ball.y - goal.y).normalize().mul(DISTANCE).add(ball);
    this.figure.isFlipX = place.x >= ball.x;
    this.moveTo(place);
    this.figure.loopAction('daiji');
  }

  /** Looks to the ball. */
  moveTo(place: PointLike): void {
    const { node, ballX } = this;
    node.position = place;
    node.zIndex = 500 - place.y;
    if (Math.abs(place.x - ballX) > 5) this.figure.isFlipX = place.x > ballX;
  }
}
