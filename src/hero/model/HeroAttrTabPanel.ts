import { RegisterClass } from '../../core/base/RegisterClass';
import { Dictionary } from '../../core/collections/Dictionary';
import { AttrDisplay } from '../../data/AttrDisplay';
import { basicAttrs } from '../../data/AttrId';
import { AttrTable } from '../../data/tables/AttrTable';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Hero } from '../../net/records/Hero';
import type { AttrRow, HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { closeForOthers } from '../../ui/view/closeForOthers';
import { sampleArgs } from '../../ui/view/samples';
import { View } from '../../ui/view/View';

/** All attributes of a hero. */
@RegisterClass('HeroAttrTabPanel')
export class HeroAttrTabPanel extends View<{ heroPB: Hero }> {
  private readonly basic = this.c('basic', LayoutListView<HeroAttrItemComponent>);
  private readonly further = this.c('further', LayoutListView<HeroAttrItemComponent>);
  private readonly furtherGroup = this.g('furtherGroup');
  private readonly closeArea = this.g('closeArea');

  override refresh(): void {
    const { attrs } = this.args.heroPB;
    const amountOf = (kind: number) => attrs?.getByKey(kind) ?? 0;
    this.basic.items = basicAttrs.map(kind => ({ kind, value: amountOf(kind), toFixed: 2, shortNum: true }));
    const further = attrs?.length ? furtherRows(amountOf) : [];
    this.further.items = further;
    this.furtherGroup.active = further.length > 0;
  }

  protected override onShow(): void {
    closeForOthers(this);
    this.listen(this.closeArea, 'touch-end', this.close);
  }
}

/** Those that the table lists and the game can show. */
const furtherRows = (amountOf: (kind: number) => number): AttrRow[] =>
  AttrTable.store
    .getValues()
    .toArray()
    .filter(({ kind, inTab }) => inTab && AttrDisplay[kind])
    .sort((a, b) => a.tabOrder - b.tabOrder)
    .map(({ kind, baseValue }) => ({ kind, value: amountOf(kind) + baseValue, toFixed: 2 }));

sampleArgs(HeroAttrTabPanel, () => {
  const attrs = new Dictionary<number, number>();
  const values = { 1: 123_456_700, 2: 98_765_432_100, 3: 4_567_800, 4: 12_300, 511: 1550, 515: 825 };
  for (const [kind, value] of Object.entries(values)) attrs.add(Number(kind), value);
  return { heroPB: ProtoCodec.create(Hero, { code: 41400401, attrs }) };
});
