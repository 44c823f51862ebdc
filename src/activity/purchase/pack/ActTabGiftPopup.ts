import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { PackPages } from './PackPages';
import { sampleGifts } from './sampleGifts';
import type { Gift } from './tabGifts';

/** Gift packs that each end at their own time. */
@RegisterClass('ActTabGiftPopup')
export class ActTabGiftPopup extends PackPages<Gift> {
  readonly worth = this.c('worth', GameLabel);

  protected override showPack(gift: Gift): void {
    super.showPack(gift);
    const [, , , , , , , worth] = gift.row;
    this.worth.string = worth ? `${worth}倍` : '';
  }
}

sampleArgs(ActTabGiftPopup, () => sampleGifts(EATYE.Act1016));
