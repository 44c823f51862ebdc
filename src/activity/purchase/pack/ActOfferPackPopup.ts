import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import { ActModule } from '../../ActModule';
import type { ActArgs } from '../../view/ActWindow';
import { offerRows } from './giftRows';
import { PackPages } from './PackPages';
import { sampleGifts } from './sampleGifts';
import type { GiftRow } from './tabGifts';

/** Gift packs that go with the season: their picture comes with them. */
@RegisterClass('ActOfferPackPopup')
export class ActOfferPackPopup extends PackPages {
  private readonly bg = this.c('bg', GameSprite);
  readonly caption = this.c('caption', GameLabel);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const [first] = ActModule.Ins.getInfo<readonly GiftRow[]>(this.code)?.config ?? [];
    if (first?.[5]) this.bg.source = ResPath.extPath('381', first[5]);
    this.caption.node.active = this.code === EATYE.Act1381;
    this.setDesTitle(this.caption);
  }

  /** That of the activity. */
  protected override showTime(): void {
    this.startCountdown(this.lb_time);
  }
}

sampleArgs(ActOfferPackPopup, () => sampleGifts(EATYE.Act381, offerRows));
