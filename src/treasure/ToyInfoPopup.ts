import { RegisterClass } from '../core/base/RegisterClass';
import { TouchEventType } from '../core/events/TouchEventType';
import type { ToyRecord } from '../net/records/ToyRecord';
import { ColorBtn } from '../ui/common/button/ColorBtn';
import { ScrollListView } from '../ui/list/ScrollListView';
import { PopupView } from '../ui/view/PopupView';
import { sampleArgs } from '../ui/view/samples';
import { sampleToys } from './sampleToys';
import type { ToyChoiceItem } from './ToyChoiceItem';
import { ToyModule } from './ToyModule';
import { ToyModuleEventType } from './ToyModuleEventType';
import { ToyTable } from './toyTables';

/** The player chooses the treasure that a hero wears. */
@RegisterClass('ToyInfoPopup')
export class ToyInfoPopup extends PopupView<{ heroUuid: string }> {
  private readonly toys = this.c('toys', ScrollListView<ToyChoiceItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    this.toys.items = [];
  }

  override refresh(): void {
    const { heroUuid: targetHero } = this.args;
    const idle = ToyModule.Ins.allToys.filter(({ heroUuid }) => !heroUuid).sort(bestFirst);
    this.toys.updateItems(idle.map(toyInfo => ({ toyInfo, targetHero, isNotShowBaptize: true })));
  }

  protected override onShow(): void {
    const { Changed, WearChanged } = ToyModuleEventType;
    this.listen(ToyModule.Ins, Changed, () => this.refresh());
    this.listen(ToyModule.Ins, WearChanged, (_, [, heroUuid]: [ToyRecord, string]) => {
      if (heroUuid === this.args.heroUuid) this.close();
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

export function bestFirst(a: ToyRecord, b: ToyRecord): number {
  const [first, second] = [ToyTable.get(a.code)!, ToyTable.get(b.code)!];
  return second.quality - first.quality || second.stars - first.stars;
}

sampleArgs(ToyInfoPopup, () => {
  sampleToys();
  return { heroUuid: '409' };
});
