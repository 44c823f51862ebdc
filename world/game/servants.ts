import { CurrencyType } from '../../src/core/enums/CurrencyType';
import { EntityType } from '../../src/data/EntityType';
import { PetIdentity } from '../../src/social/servant/PetIdentity';
import { infoOf } from './briefs';
import { playerOf } from './neighbours';

/** Whose spirit servant somebody is. */
export class Service {
  /** 0: nobody's. */
  masterId = 0;
  /** What the work has brought the master. */
  given = 0;
}

/** As others see it. */
export function relationOf(roleId: number) {
  const { masterId, given } = playerOf(roleId).get(Service);
  if (!masterId) return { relation: PetIdentity.Tourist };
  const gives = [{ kind: EntityType.Currency, code: CurrencyType.Gold, num: given }];
  return { relation: PetIdentity.Pet, player: infoOf(masterId), gives };
}
