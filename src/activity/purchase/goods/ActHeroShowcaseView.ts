import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import type { ShowcaseCard } from './ActShowcaseCell';
import { ShowcaseView } from './ShowcaseView';
import { sampleShop } from './sampleShop';
import { heroShowcase } from './sampleShowcase';
import { asBought, type ShowcaseRow } from './showcaseRows';

/** Two heroes, for players who don't have them. */
@RegisterClass('ActHeroShowcaseView')
export class ActHeroShowcaseView extends ShowcaseView {
  protected override cardsOf(rows: readonly ShowcaseRow[]): readonly ShowcaseCard[] {
    return rows.slice(0, 2).map(row => ({
      ...asBought(row),
      onPreview: () => UIMgr.Ins.open('HeroPreviewPopup', ViewLayerType.Window, { code: row.things[0]![1] }),
    }));
  }
}

sampleArgs(ActHeroShowcaseView, () => sampleShop(EATYE.Act38006, heroShowcase));
