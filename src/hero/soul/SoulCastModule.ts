import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';

/** 铸魂: the soul casting of the player's heroes. The server hasn't told of any yet. */
@RegisterManager
@RegisterClass('SoulCastModule')
export class SoulCastModule extends BaseManager {
  static get Ins() {
    return single(SoulCastModule);
  }

  /** A talent of the hero's can be chosen. */
  hasPendingTalent(_heroUuid: string): boolean {
    return false;
  }
}
