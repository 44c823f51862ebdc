import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import type { BattleType } from '../../data/BattleType';

/** Shows the battles. It announces each new one by its `BattleType`, with its uuid. None are shown yet. */
@RegisterClass('BattleSceneMgr')
export class BattleSceneMgr extends EventDispatcher {
  static get Ins() {
    return single(BattleSceneMgr);
  }

  isBattleRunning(_battle?: BattleType): boolean {
    return false;
  }
}
