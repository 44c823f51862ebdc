import { RegisterClass } from '../../../core/base/RegisterClass';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { View } from '../../../ui/view/View';
import { levelOf, QualifyingModule } from '../QualifyingModule';
import { sampleWar } from '../sampleWar';
import { incomeSteps } from './incomeSteps';
import type { QualifyingIncomeItem } from './QualifyingIncomeItem';

/** The page "挂机效率": what each tier brings in, beginning with the player's. */
@RegisterClass('QualifyingIncomeView')
export class QualifyingIncomeView extends View {
  override fitToSafeArea = false;
  override blockInput = false;
  private readonly list = this.c('list', ScrollListView<QualifyingIncomeItem>);

  override refresh(): void {
    const steps = incomeSteps(levelOf(QualifyingModule.Ins.info));
    this.list.updateItems(steps);
    this.list.scrollToIndex(steps.findIndex(({ isOwn }) => isOwn));
  }
}

sampleArgs(QualifyingIncomeView, () => void sampleWar());
