import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { ResPath } from '../../../core/res/ResPath';
import { NumeralFormat } from '../../../core/text/NumeralFormat';
import { BtnColor } from '../../../data/BtnColor';
import { EATYE } from '../../../data/EATYE';
import { GoodsState } from '../../../data/GoodsState';
import { RichText } from '../../../engine/components/RichText';
import { EntityConfigUtil } from '../../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { PayGoodsModule } from '../../../player/recharge/PayGoodsModule';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { sampleArgs } from '../../../ui/view/samples';
import { UIMgr } from '../../../ui/view/UIMgr';
import { ViewEventType } from '../../../ui/view/ViewEventType';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { buy } from '../../buy';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import { sampleAct } from '../../view/sampleAct';
import { samplePrices } from '../goods/sampleShop';
import type { ActDailyDealDayItem } from './ActDailyDealDayItem';
import { type DealRow, dailyDealRows, hasDailyDeal } from './dailyDealRows';
import type { DailyDealData } from './dailyDeals';
import { sampleDeals } from './sampleDeals';

/** These have the prizes for which the player comes back. */
const bigDays = [3, 7];
const SHINE = 'res/spine/reward_glow/idle';

/** Something cheap for each of seven days. */
@RegisterClass('ActDailyDealPopup')
export class ActDailyDealPopup extends BaseActPopup {
  readonly days = this.c('days', LayoutListView<ActDailyDealDayItem>);
  readonly getBtn = this.c('getBtn', ColorBtn);
  readonly dealName = this.c('dealName', GameLabel);
  readonly hint = this.c('hint', GameLabel);
  readonly rewards = this.c('rewards', ItemGrid);
  private readonly banner = this.c('slogan', RichText);
  private readonly timeTxt = this.c('timeTxt', GameLabel);
  private readonly fullPriceNode = this.g('fullPriceNode');
  private readonly fullPrice = this.c('fullPrice', GameLabel);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  /** 0 while there is none: all are bought, or the data is still on its way. */
  private selectedDay = 0;
  private payPending = false;

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.selectedDay = 0;
    this.payPending = false;
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const rows = dailyDealRows(this.code);
    this.selectedDay ||= rows.find(({ status }) => status !== GoodsState.RECEIVED)?.day ?? 0;
    this.banner.string = `七日七份好礼，${rows.filter(isBig).map(prizeOf).join('，')}！`;
    this.days.items = rows.map(row => ({
      day: row.day,
      status: row.status,
      giftIcon: ResPath.uiPath(isBig(row) ? 'thing/chest_gold' : 'thing/present_red'),
      giftEffectSource: isBig(row) ? SHINE : '',
      isCurrent: row.day === this.selectedDay,
      onPick: day => this.pick(day),
    }));
    this.showDeal(rows.find(({ day }) => day === this.selectedDay));
    this.startCountdown(this.timeTxt);
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.getBtn, TouchEventType.Click, this.onBuy);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(UIMgr.Ins, ViewEventType.Open, (_, [name]: [string]) => {
      // after midnight there is no data for a moment
      if (name === 'RewardPopup' && this.payPending && this.data && !hasDailyDeal(this.code)) this.close();
    });
  }

  private pick(day: number): void {
    this.selectedDay = day;
    this.refresh();
  }

  private showDeal(row: DealRow | undefined): void {
    const isOnSale = row?.status === GoodsState.CANGET;
    this.dealName.string = row ? `第${row.day}日特惠` : '特惠已全部购买';
    this.rewards.things = row?.deal[2];
    this.fullPriceNode.active = isOnSale;
    this.fullPrice.string = `原价：${row?.deal[5]}元`;
    this.hint.string = row ? hintOf(row) : '';
    const price = isOnSale && PayGoodsModule.Ins.priceText(row.deal[1]);
    this.getBtn.color = price ? BtnColor.YELLOW : BtnColor.GRAY;
    this.getBtn.string = price || captions[row?.status ?? GoodsState.RECEIVED]!;
  }

  private onBuy(): void {
    const row = dailyDealRows(this.code).find(({ day }) => day === this.selectedDay);
    if (row?.status !== GoodsState.CANGET) {
      toast.show((row && hintOf(row)) || '已购买');
      return;
    }
    const [code, goodsId, reward] = row.deal;
    this.payPending = true;
    buy(this.code, goodsId, { code, productName: this.info?.extra, reward });
  }
}

const captions: { readonly [state in GoodsState]?: string } = {
  [GoodsState.CANGET]: '购买',
  [GoodsState.LOCKED]: '未解锁',
  [GoodsState.UNFINISHED]: '未开启',
  [GoodsState.RECEIVED]: '已购买',
};

/** Why it can't be bought yet. */
function hintOf({ status, deal: [, , , , day] }: DealRow): string {
  if (status === GoodsState.LOCKED) return '购买前一日特惠后解锁';
  return status === GoodsState.UNFINISHED ? `活动第${day}天开启` : '';
}

const isBig = ({ day }: DealRow) => bigDays.includes(day);

function prizeOf({ day, deal: [, , [prize]] }: DealRow): string {
  const thing = prize && EntityFactory.Ins.createByType(prize[0], prize[1]);
  const color = EntityConfigUtil.qualityColor(thing?.quality ?? 0);
  return `第${NumeralFormat.toChineseNumeral(day)}日可得<color=${color}>${thing?.name ?? ''}</c>`;
}

sampleArgs(ActDailyDealPopup, () => {
  samplePrices();
  return sampleAct(EATYE.Act341, sampleDeals, { received: [2] } satisfies DailyDealData);
});
