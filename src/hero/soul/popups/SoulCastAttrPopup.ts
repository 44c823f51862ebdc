/*
 * Shows two lists of attributes computed from the code of a hero and the stage its casting has
 * reached. Both are worked out anew at each refresh from the uuid in the arguments, so nothing is
 * kept between refreshes.
 */
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { HeroAttrItemComponent } from '../../../ui/common/attr/HeroAttrItemComponent';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { HeroModule } from '../../HeroModule';
import { castFactors, castSums } from '../castSums';
import { SoulCastModule } from '../SoulCastModule';
import { SAMPLE, sampleCasting } from '../sampleCasting';

/** What the soul casting of a hero has given it by now. A tap anywhere closes it. */
@RegisterClass('SoulCastAttrPopup')
export class SoulCastAttrPopup extends View<{ uuid: string }> {
  private readonly sums = this.c('sums', LayoutListView<HeroAttrItemComponent>);
  private readonly factorsTitle = this.g('factorsTitle');
  private readonly factors = this.c('factors', LayoutListView<HeroAttrItemComponent>);
  private readonly closeArea = this.g('closeArea');

  override refresh(): void {
    const { uuid } = this.args;
    // An unknown uuid gives code 0 rather than an error.
    const { code = 0 } = HeroModule.Ins.getHero(uuid) ?? {};
    const stage = SoulCastModule.Ins.stageOf(uuid);
    this.sums.items = rowsOf(castSums(code, stage), 2);
    // Sums are shown with two decimals, factors with none.
    this.factors.items = rowsOf(castFactors(code, stage), 0);
    // Without factors the heading would stand over an empty list, so it goes too.
    this.factorsTitle.active = this.factors.items.length > 0;
  }

  protected override onShow(): void {
    this.listen(this.closeArea, 'touch-end', this.close);
  }
}

/**
 * Rows keep the order of the map, and the stripe falls on the first, third and so on.
 */
const rowsOf = (attrs: ReadonlyMap<number, number>, toFixed: number) =>
  [...attrs].map(([kind, value], i) => ({ kind, value, toFixed, valuePrefix: '+', stripe: i % 2 === 0 }));

sampleArgs(SoulCastAttrPopup, () => {
  sampleCasting();
  return { uuid: SAMPLE };
});
