import { RegisterClass } from '../../../core/base/RegisterClass';
import { EATYE } from '../../../data/EATYE';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActView } from '../../view/BaseActView';
import type { ActExchangeCell } from './ActExchangeCell';
import type { Exchange } from './exchange';
import { exchangeRows } from './exchangeRows';
import { sampleExchange } from './sampleExchange';
import { riverOffers } from './sampleOffers';

/** What the river's spirits bring. */
@RegisterClass('ActExchangeListView')
export class ActExchangeListView extends BaseActView {
  private readonly title = this.c('title', GameSprite);
  private readonly timeLeft = this.c('lb_time', GameLabel);
  readonly list = this.c('list', ScrollListView<ActExchangeCell>);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setTitleImage(this.title);
    this.startCountdown(this.timeLeft);
    this.list.updateItems(exchangeRows(this.code, exchange => this.actNotifyFirst<Exchange>(exchange)));
  }
}

sampleArgs(ActExchangeListView, () => sampleExchange(EATYE.Act3028, [...riverOffers]));
