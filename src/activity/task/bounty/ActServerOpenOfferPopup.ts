import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import type { Things } from '../../../ui/common/item/ItemGrid';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { BountyOffer } from './BountyOffer';
import type { RoundBountyConfig } from './roundBounty';
import { sampleRoundBounty } from './sampleBounties';

/** Tells the players of a new server of their bounty. */
@RegisterClass('ActServerOpenOfferPopup')
export class ActServerOpenOfferPopup extends BountyOffer<RoundBountyConfig> {
  private readonly slogan = this.c('slogan', GameLabel);
  private readonly note = this.c('note', GameLabel);

  protected override thingsIn([[kind]]: RoundBountyConfig): Things {
    return kind?.[1][0]?.[2] ?? [];
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const [look] = this.info?.config?.[1] ?? [];
    this.slogan.string = look?.[7] ?? '';
    this.note.string = look?.[10] ?? '';
  }
}

sampleArgs(ActServerOpenOfferPopup, () => sampleAct(EATYE.Act405, sampleRoundBounty, { bountyId: 1 }));
