import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';

/** The battles that the server has sent. None are shown yet. */
@RegisterManager
@RegisterClass('BattleModule')
export class BattleModule extends BaseManager {
  static get Ins() {
    return single(BattleModule);
  }

  getBattle(_uuid: string): object | undefined {
    return undefined;
  }
}
