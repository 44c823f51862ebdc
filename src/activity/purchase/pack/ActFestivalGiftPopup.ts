import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActArgs } from '../../view/ActWindow';
import { PackPages } from './PackPages';
import { sampleLimitedGifts } from './sampleGifts';

/** `ActLimitedGiftPopup` for festivals. */
@RegisterClass('ActFestivalGiftPopup')
export class ActFestivalGiftPopup extends PackPages {
  private readonly bg_1 = this.c('bg_1', GameSprite);
  readonly caption = this.c('caption', GameLabel);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const [caption, picture, y] = this.code === EATYE.Act1044 ? valuePacks : moonPacks;
    this.caption.string = caption;
    this.bg_1.source = ResPath.uiPath(`thing/${picture}`);
    this.bg_1.node.y = y;
  }
}

const valuePacks = ['超值礼包', 'chest_red', 79] as const;
const moonPacks = ['赏月礼盒', 'present_gold', 64] as const;

sampleArgs(ActFestivalGiftPopup, () => sampleLimitedGifts(EATYE.Act44));
