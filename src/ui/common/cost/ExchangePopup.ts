import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { toast } from '../../../core/open/toast';
import { type BuyCostRow, BuyCostTable } from '../../../core/tables/BuyCostTable';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { ItemEntity } from '../../../net/entity/ItemEntity';
import { PopupView } from '../../view/PopupView';
import { sampleArgs } from '../../view/samples';
import { GameLabel } from '../../widgets/GameLabel';
import { ImageRichText } from '../../widgets/ImageRichText';
import { ScaleButton } from '../../widgets/ScaleButton';
import { ColorCostBtn } from '../button/ColorCostBtn';
import { ItemIcon } from '../item/ItemIcon';
import { NumStepper, NumStepperEvent } from '../stepper/NumStepper';
import { PurchasePrices } from './PurchasePrices';
import { QuickBuyMgr } from './QuickBuyMgr';

export interface ExchangeArgs {
  /** A feature id: its rows of `BuyCostTable` are the prices. */
  moduleId: number;
  /** Other rows in their place. */
  prices?: readonly BuyCostRow[];
  /** What the player has of it now, and may have at most. */
  curNum?: number;
  maxNum?: number;
  /** How often it was bought already, and may be bought at most. */
  hasBuyNum: number;
  maxBuyNum?: number;
  /** What is bought. */
  itemCfg?: { kind: number; code: number };
  /** May hold markup. */
  desc?: string;
  /** The player may buy no more. */
  limitText?: string;
  /** Sends the request. */
  buyCB?(count: number): void;
}

const LIMIT_TEXT = '次数已达上限';

/** The player buys more tries, or more of something, at a price that rises each time. */
@RegisterClass('ExchangePopup')
export class ExchangePopup extends PopupView<ExchangeArgs> {
  readonly tipsTxt = this.c('tipsTxt', GameLabel);
  private readonly icon = this.c('itemIcon', ItemIcon);
  private readonly desc = this.c('desc', ImageRichText);
  readonly stepper = this.c('stepper', NumStepper);
  readonly costBtn = this.c('costBtn', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ScaleButton);
  private prices = new PurchasePrices([]);
  /** Of the first purchase. It tells the currency, and how much the player has of it. */
  private firstPrice?: ItemEntity;
  /** How many the player can buy now. */
  private maxCount = 0;

  protected override onInit(): void {
    this.costBtn.amountText = String; // to the last digit
  }

  override onOpen({ curNum = 0, maxNum = Number.POSITIVE_INFINITY }: ExchangeArgs): void {
    this.stepper.begin();
    if (curNum >= maxNum) toast.show(LIMIT_TEXT);
  }

  override refresh(): void {
    const { itemCfg, desc = '' } = this.args;
    this.readPrices();
    this.maxCount = this.countAffordable();
    this.icon.node.active = itemCfg !== undefined;
    const name = itemCfg && EntityFactory.Ins.createByType(itemCfg.kind, itemCfg.code)?.name;
    this.tipsTxt.string = name ? `兑换${name}` : '---';
    this.desc.string = desc;
    this.desc.node.active = desc !== '';
    this.stepper.limitTo(Math.max(1, this.maxCount));
    this.showPrice();
  }

  protected override onShow(): void {
    this.listen(this.stepper, NumStepperEvent.Change, this.showPrice);
    this.listen(this.costBtn, TouchEventType.Click, this.confirm);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    const { kind = 0, code = 0 } = this.firstPrice ?? {};
    const { watch, unwatch } = QuickBuyMgr.wayOf(kind, code);
    watch?.(this, this.redraw);
    this.untilHidden(() => unwatch?.(this, this.redraw));
  }

  private readPrices(): void {
    const { moduleId, prices: rows = rowsOf(moduleId) } = this.args;
    const prices = [...rows]
      .sort((a, b) => a.num - b.num)
      .flatMap(({ costs }) => (costs?.entites.first() as ItemEntity | undefined) ?? []);
    this.prices = new PurchasePrices(prices.map(({ num }) => num));
    this.firstPrice = prices[0];
  }

  private countAffordable(): number {
    const { curNum = 0, maxNum = Number.POSITIVE_INFINITY, hasBuyNum } = this.args;
    if (!this.firstPrice) {
      toast.show('无配置');
      return 0;
    }
    const limit = Math.max(0, Math.min(this.maxBuyNum - hasBuyNum, maxNum - curNum));
    return this.prices.affordable(hasBuyNum, this.firstPrice.hasNum, limit);
  }

  private get maxBuyNum(): number {
    return this.args.maxBuyNum ?? Number.POSITIVE_INFINITY;
  }

  private get total(): number {
    return this.prices.total(this.args.hasBuyNum, this.stepper.num);
  }

  private showPrice(): void {
    const { firstPrice, stepper, total } = this;
    this.costBtn.string = `兑换${stepper.num}次`;
    this.costBtn.cost = firstPrice && { kind: firstPrice.kind, code: firstPrice.code, num: total };
    if (this.args.itemCfg) this.icon.data = { ...this.args.itemCfg, num: stepper.num };
  }

  private confirm(): void {
    const { hasBuyNum, limitText = LIMIT_TEXT, buyCB } = this.args;
    if (!buyCB) return;
    if (!this.firstPrice) toast.show('无配置');
    else if (this.firstPrice.hasNum < this.total && hasBuyNum < this.maxBuyNum) toast.show('货币不足');
    else if (!this.maxCount) toast.show(limitText);
    else {
      this.close();
      buyCB(this.stepper.num);
    }
  }
}

const rowsOf = (moduleId: number): BuyCostRow[] =>
  BuyCostTable.store
    .getValues()
    .toArray()
    .filter(({ kind }) => kind === moduleId);

sampleArgs(ExchangePopup, () => ({
  moduleId: 1903,
  curNum: 3,
  maxNum: 10,
  hasBuyNum: 1,
  itemCfg: { kind: 3, code: 30000116 },
  desc: '每日<color=#2f6db3>0点</color>重置兑换价格',
}));
