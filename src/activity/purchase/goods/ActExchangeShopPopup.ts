import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ResPath } from '../../../core/res/ResPath';
import { EATYE } from '../../../data/EATYE';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { CostList } from '../../../ui/common/cost/CostList';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { GameSprite } from '../../../ui/widgets/GameSprite';
import type { ActRewardStateItem } from '../../view/ActRewardStateItem';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import type { Exchange } from './exchange';
import { exchangeOffers, exchangeRows } from './exchangeRows';
import { sampleExchange } from './sampleExchange';

/** By activity. */
const banners: { readonly [id: number]: string | undefined } = { [EATYE.Act2043]: 'banner_moon_shop' };

/** The shop of a festival, in a window of its own. */
@RegisterClass('ActExchangeShopPopup')
export class ActExchangeShopPopup extends BaseActPopup {
  private readonly actName = this.c('title', GameLabel);
  private readonly otherBg = this.c('otherBg', GameSprite);
  private readonly costList = this.c('costList', CostList);
  readonly list = this.c('list', ScrollListView<ActRewardStateItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    this.setDesTitle(this.actName);
    this.otherBg.source = ResPath.extPath('ext', banners[this.code] ?? 'banner_dragon_shop');
    const [[, , [cost] = []] = []] = exchangeOffers(this.code);
    this.costList.setData({ gap: 35, data: cost ? [[cost[0], cost[1], true]] : [] });
    this.list.updateItems(exchangeRows(this.code, exchange => this.actNotifyFirst<Exchange>(exchange)));
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(ActExchangeShopPopup, () => sampleExchange(EATYE.Act43));
