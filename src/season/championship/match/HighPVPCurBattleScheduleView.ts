import { RegisterClass } from '../../../core/base/RegisterClass';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { sampleChampionship } from '../sampleChampionship';
import { HighPVPCurBattleScheduleItemComp } from './HighPVPCurBattleScheduleItemComp';
import { type KnockoutEvening, knockoutEvenings, ScheduleStateType } from './knockoutEvenings';

/** The evenings of the knockout, with the next one on top. */
@RegisterClass('HighPVPCurBattleScheduleView')
export class HighPVPCurBattleScheduleView extends View {
  private readonly top = this.c('Node', HighPVPCurBattleScheduleItemComp);
  private readonly pause = this.c('pause', GameLabel);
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
    this.pause.node.active = !top;
    const isOver = evenings.every(({ state }) => state === ScheduleStateType.pass);
    this.pause.string = isOver ? '本届比赛已全部结束' : '比赛尚未开始';
    this.list.updateItems(evenings.filter(({ isTop }) => !isTop));
  }
}

sampleArgs(HighPVPCurBattleScheduleView, () => void sampleChampionship());
