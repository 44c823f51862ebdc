import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { ShootBall } from './ShootBall';

/** Who may stand in the way of a shot. */
@RegisterClass('ShotWatcherComponent')
export class ShotWatcherComponent extends BaseComponent {
  /** Each frame while the ball flies: whether it is caught now. */
  watch(_ball: ShootBall): boolean {
    return false;
  }
}
