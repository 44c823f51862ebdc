import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRewardRow } from '../../view/ActRewardStateItem';
import { ActRoundListPanel } from '../../view/ActRoundListPanel';
import type { Exchange } from './exchange';
import { exchangeRows, rareCost } from './exchangeRows';
import { sampleExchange } from './sampleExchange';
import { marketOffers } from './sampleOffers';

/** One thing for another, as often as the player likes. */
@RegisterClass('ActBulkExchangePopup')
export class ActBulkExchangePopup extends ActRoundListPanel {
  protected override buildListData(): readonly ActRewardRow[] {
    const cost = rareCost(this.code);
    if (cost) this.showOwned(cost);
    return exchangeRows(this.code, exchange => this.actNotifyFirst<Exchange>(exchange));
  }
}

sampleArgs(ActBulkExchangePopup, () => sampleExchange(EATYE.Act2122, [...marketOffers]));
