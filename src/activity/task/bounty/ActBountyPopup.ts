import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import type { Things } from '../../../ui/common/item/ItemGrid';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleAct } from '../../view/sampleAct';
import { BountyOffer } from './BountyOffer';
import type { BountyConfig } from './bounties';
import { sampleBounties } from './sampleBounties';

/** Invites the player each day, until they have taken on a bounty. */
@RegisterClass('ActBountyPopup')
export class ActBountyPopup extends BountyOffer<BountyConfig> {
  protected override thingsIn([kinds]: BountyConfig): Things {
    return kinds.flatMap(([, , icons = []]) => icons.map(([kind, code]) => ({ kind, code })));
  }
}

sampleArgs(ActBountyPopup, () => sampleAct(EATYE.Act352, sampleBounties, { bountyId: 0 }));
