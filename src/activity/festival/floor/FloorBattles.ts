import { BattleModule } from '../../../battle/view/BattleModule';
import { showOnArrival } from '../../../battle/view/showOnArrival';
import { BaseManager } from '../../../core/base/BaseManager';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RegisterManager } from '../../../core/base/RegisterManager';
import { single } from '../../../core/base/single';
import { BattleType } from '../../../data/BattleType';
import type { ActionWindow } from '../../ActActions';
import { ActModule } from '../../ActModule';
import { floorLook } from './floorLooks';

/** The battles of floor challenges are shown as soon as they come. */
@RegisterManager
@RegisterClass('FloorBattles')
export class FloorBattles extends BaseManager {
  static get Ins() {
    return single(FloorBattles);
  }

  override onLogin(): void {
    this.untilLogout(showOnArrival(BattleType.ActFloor, '惊魂挑战', 'BattleView'));
  }

  /** The next floor of that challenge, whose name the battle bears. */
  fight(actId: number, window: ActionWindow): void {
    BattleModule.Ins.getBattleConfig(BattleType.ActFloor)!.name = floorLook(actId).title;
    ActModule.Ins.doActionNotifyFirst({ code: actId }, { window });
  }
}
