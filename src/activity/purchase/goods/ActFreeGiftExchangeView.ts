import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActTaskListView } from '../../view/ActTaskListView';
import type { Exchange } from './exchange';
import { exchangeRows, rareCost } from './exchangeRows';
import { sampleExchange } from './sampleExchange';

/** The player has gifts, and more for what they collect. */
@RegisterClass('ActFreeGiftExchangeView')
export class ActFreeGiftExchangeView extends ActTaskListView {
  protected override buildListData(): readonly ActRewardRow[] {
    const cost = rareCost(this.code);
    if (cost) this.showOwned(cost);
    return exchangeRows(this.code, exchange => this.actNotifyFirst<Exchange>(exchange));
  }
}

sampleArgs(ActFreeGiftExchangeView, () => sampleExchange(EATYE.Act88));
