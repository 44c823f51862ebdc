import { RegisterClass } from '../../../core/base/RegisterClass';
import { LayoutListView } from '../../list/LayoutListView';
import { sampleArgs } from '../../view/samples';
import { View } from '../../view/View';
import type { AttrRow, HeroAttrItemComponent } from './HeroAttrItemComponent';

/** Attributes in one window. A tap anywhere closes it. */
@RegisterClass('AttrListView')
export class AttrListView extends View<readonly AttrRow[]> {
  private readonly list = this.c('attrs', LayoutListView<HeroAttrItemComponent>);
  private readonly closeArea = this.g('closeArea');

  override refresh(rows: readonly AttrRow[] = this.args): void {
    this.list.items = rows;
  }

  protected override onShow(): void {
    this.listen(this.closeArea, 'touch-end', this.close);
  }
}

sampleArgs(AttrListView, () => [
  ...[1, 2, 3, 4].map(kind => ({ kind, value: 12_345_600 * kind, shortNum: true })),
  ...[511, 512, 514, 515].map((kind, i) => ({ kind, value: 1234, toFixed: 2, valuePrefix: '+', stripe: i % 2 > 0 })),
]);
