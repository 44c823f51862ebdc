import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ShowcaseCard } from './ActShowcaseCell';
import { ShowcaseView } from './ShowcaseView';
import { sampleShop } from './sampleShop';
import { skinShowcase } from './sampleShowcase';
import { asBought, type ShowcaseRow } from './showcaseRows';

/** Two skins with their skills. */
@RegisterClass('ActSkinShowcaseView')
export class ActSkinShowcaseView extends ShowcaseView {
  protected override cardsOf(rows: readonly ShowcaseRow[]): readonly ShowcaseCard[] {
    return rows.slice(0, 2).map(asBought);
  }
}

sampleArgs(ActSkinShowcaseView, () => sampleShop(EATYE.Act44006, skinShowcase.slice(0, 2)));
