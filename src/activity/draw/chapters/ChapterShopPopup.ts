import { RegisterClass } from '../../../core/base/RegisterClass';
import { listOf } from '../../../core/base/readJson';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { CostList } from '../../../ui/common/cost/CostList';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActExchangePopup } from '../../popups/ActExchangePopup';
import type { ActRewardRow, ActRewardStateItem } from '../../view/ActRewardStateItem';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import { lookOf } from './chapterLooks';
import {
  type ChapterAction,
  type ChapterConfig,
  type ChapterData,
  type ChapterGoods,
  ChapterStep,
  LuckyEffectKind,
  luckyRate,
  priceOf,
  rateOf,
  timesLeft,
} from './chapters';
import { sampleChapterData, sampleChapters, sampleGoods } from './sampleChapters';

interface ShopArgs extends ActArgs {
  title: string;
}

/** A shop on the way. Lucky players pay less. */
@RegisterClass('ChapterShopPopup')
export class ChapterShopPopup extends BaseActPopup<ChapterConfig, ChapterData, ShopArgs> {
  private readonly title = this.c('title', GameLabel);
  private readonly luckText = this.c('luckText', GameLabel);
  private readonly luckTimes = this.c('luckTimes', GameLabel);
  private readonly owned = this.c('owned', CostList);
  private readonly list = this.c('list', ScrollListView<ActRewardStateItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  override refresh(args?: ShopArgs): void {
    super.refresh(args);
    const { info, data } = this;
    if (!info?.config || !data) return;
    const goods = listOf(data.goods);
    this.title.string = this.args.title;
    this.luckText.string = `剩余${luckyRate(info.config) / 100}折购买次数:`;
    this.luckTimes.string = `${timesLeft(data, LuckyEffectKind.Discount)}次`;
    this.owned.setData({ data: (goods[0]?.[2] ?? []).map(([kind, code]) => [kind, code, true]), gap: 35 });
    this.list.updateItems(goods.map(each => this.rowOf(each, info.config!, data)));
  }

  private rowOf(goods: ChapterGoods, config: ChapterConfig, data: ChapterData): ActRewardRow {
    const [info, rewards, , key, max] = goods;
    const [[kind, code]] = rewards as [ChapterGoods[1][0]];
    const price = priceOf(goods, config, data);
    const [[costKind, costCode, costNum]] = price as [ChapterGoods[1][0]];
    const rate = rateOf(goods, config, data);
    const buy = (num: number) =>
      this.actNotifyFirst<ChapterAction>({ id: ChapterStep.Buy, num, info: JSON.stringify(info) });
    return {
      title: EntityFactory.Ins.createByType(kind, code)?.name,
      rewards,
      key,
      max,
      costIcon: EntityFactory.Ins.createByType(costKind, costCode)?.icon,
      costNum,
      lb_tip: rate < 1000 ? `${rate / 100}折` : '',
      status: key < max ? GoodsState.CanExchange : GoodsState.HASBUY,
      btnFunc: () => {
        if (key >= max) toast.show('已售罄');
        else if (EntityFactory.Ins.checkCost(price, true)) {
          const row = { actId: this.code, id: 0, rewards, ext: price, key, max, onConfirm: buy };
          UIMgr.Ins.open(ActExchangePopup, ViewLayerType.Window, row);
        }
      },
    };
  }
}

sampleArgs(ChapterShopPopup, () => ({
  ...sampleAct(EATYE.Act348, sampleChapters, { ...sampleChapterData, goods: sampleGoods }),
  title: lookOf(EATYE.Act348).shopTitle,
}));
