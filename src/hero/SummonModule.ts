import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';
import type { ItemEntity } from '../net/entity/ItemEntity';

/** How the player comes by heroes. It announces `SummonModuleEventType`. */
@RegisterManager
@RegisterClass('SummonModule')
export class SummonModule extends BaseManager {
  static get Ins() {
    return single(SummonModule);
  }

  /** Marks an item that makes a whole new hero: the reward window presents them. */
  markHeroReveal(_entity: ItemEntity): void {}
}
