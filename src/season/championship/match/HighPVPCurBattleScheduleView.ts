import { RegisterClass } from '../../../core/base/RegisterClass';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { sampleChampionship } from '../sampleChampionship';
import { HighPVPCurBattleScheduleItemComp } from './HighPVPCurBattleScheduleItemComp';
import { type KnockoutEvening, knockoutEvenings } from './knockoutEvenings';

/** The evenings of the knockout, with the next one on top. */
@RegisterClass('HighPVPCurBattleScheduleView')
export class HighPVPCurBattleScheduleView extends View {
  private readonly top = this.c('Node', HighPVPCurBattleScheduleItemComp);
  private readonly over = this.g('over');
  private readonly list = this.c('list', ScrollListView<HighPVPCurBattleScheduleItemComp>);
  private evenings: KnockoutEvening[] = [];

  protected override onShow(): void {
    this.everySecond(() => {
      const hasChanged = ({ state, isTop }: KnockoutEvening, i: number) =>
        state !== this.evenings[i]!.state || isTop !== this.evenings[i]!.isTop;
      if (knockoutEvenings().some(hasChanged)) this.refresh();
    });
  }

  override refresh(): void {
    const evenings = knockoutEvenings();
    this.evenings = evenings;
    const top = evenings.find(({ isTop }) => isTop);
    this.top.node.active = top !== undefined;
    this.top.data = top;
    this.over.active = !top;
    this.list.updateItems(evenings.filter(({ isTop }) => !isTop));
  }
}

sampleArgs(HighPVPCurBattleScheduleView, () => void sampleChampionship());
