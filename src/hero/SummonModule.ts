import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';

/** How the player comes by heroes. It announces `SummonModuleEventType`. */
@RegisterManager
@RegisterClass('SummonModule')
export class SummonModule extends BaseManager {
  static get Ins() {
    return single(SummonModule);
  }
}
