import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { BattleType } from '../../data/BattleType';
import { showOnArrival } from './showOnArrival';

/** Recorded battles are shown as soon as they come. */
@RegisterManager
@RegisterClass('Replays')
export class Replays extends BaseManager {
  static get Ins() {
    return single(Replays);
  }

  override onLogin(): void {
    this.untilLogout(showOnArrival(BattleType.MainStage, '战斗录像', 'MainStateBattleView'));
  }
}
