import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';

/** The tower of demons. It announces `DemonTowerModuleEventType`. Its door is still closed. */
@RegisterManager
@RegisterClass('DemonTowerModule')
export class DemonTowerModule extends BaseManager {
  static get Ins() {
    return single(DemonTowerModule);
  }

  /** The floor to fight next. Nothing before the server has told. */
  info?: { readonly id: number };
}
