import { showOnArrival } from '../../../battle/view/showOnArrival';
import { BaseManager } from '../../../core/base/BaseManager';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RegisterManager } from '../../../core/base/RegisterManager';
import { single } from '../../../core/base/single';
import { BattleType } from '../../../data/BattleType';

/** The battles of floor challenges are shown as soon as they come. */
@RegisterManager
@RegisterClass('FloorBattles')
export class FloorBattles extends BaseManager {
  static get Ins() {
    return single(FloorBattles);
  }

  private stop?: () => void;

  override onLogin(): void {
    this.stop = showOnArrival(BattleType.ActFloor, '惊魂挑战', 'BattleView');
  }

  override onLogout(): void {
    this.stop?.();
  }
}
