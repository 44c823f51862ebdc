import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { EntityType } from '../../data/EntityType';
import type { PlayerBrief } from '../../net/records/PlayerBrief';

/** The player's spirit servants, and whose servant they are. */
@RegisterManager
@RegisterClass('FriendPetModule')
export class FriendPetModule extends BaseManager {
  static get Ins() {
    return single(FriendPetModule);
  }

  /** Nothing while the player serves nobody. */
  master?: { role?: PlayerBrief };

  /** [kind, code, amount] of what servants hand in to their masters. */
  readonly handInEntity = [EntityType.Currency, CurrencyType.Gold, 1] as const;

  override onLogout(): void {
    this.master = undefined;
  }
}
