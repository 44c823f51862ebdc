/*
 * Exchanges a hero's fragments one for one for universal ones, at a price per piece. The stepper
 * holds the amount, and icons, cost and button colour are derived from it in `showNum()`. A bag
 * update runs `refresh()`, which renews the limit first and then calls `showNum()`. `convert()`
 * checks everything again before it asks for confirmation and sends the request.
 */
import { BagModule } from '../../bag/BagModule';
import { BagModuleEventType } from '../../bag/BagModuleEventType';
import type { Thing } from '../../bag/item/ItemTable';
import { priceOf } from '../../bag/item/priceOf';
import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { BtnColor } from '../../data/BtnColor';
import { EntityType } from '../../data/EntityType';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { whenConfirmed } from '../../ui/common/dialog/whenConfirmed';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { NumStepper, NumStepperEvent } from '../../ui/common/stepper/NumStepper';
import { askWhenSettled } from '../../ui/view/askWhenSettled';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { ImageRichText } from '../../ui/widgets/ImageRichText';
import { costOf } from '../growth/costOf';
import { HeroItemProxy } from '../HeroItemProxy';
import { HeroTable } from '../HeroTable';

/** Serves all heroes. */
const UNIVERSAL = 30801050;

/** Turns a hero's own items, of which it needs no more, into items for others. */
@RegisterClass('HeroItemUsePopup')
export class HeroItemUsePopup extends PopupView<{ heroCode: number }> {
  private readonly tipsLb = this.c('tipsLb', ImageRichText);
  private readonly source = this.c('source', ItemIcon);
  private readonly target = this.c('target', ItemIcon);
  /**
   * Open to other code, which can set the amount through it.
   */
  readonly stepper = this.c('stepper', NumStepper);
  private readonly owned = this.c('owned', CostList);
  private readonly convertBtn = this.c('convertBtn', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  /** All at once, unless the player wants something else. */
  override onOpen(): void {
    // Without an item this passes undefined; `refresh()` then closes the popup.
    this.stepper.begin(this.item?.hasNum);
  }

  override refresh(): void {
    const { item } = this;
    // Happens when the hero has no table row or its row names no fragment.
    if (!item) {
      this.close();
      return;
    }
    const { name, hasNum } = item;
    this.tipsLb.string = `拥有${name}${hasNum}个，<br/>最多可以换成${hasNum}个万能碎片`;
    // Amounts are left out here; the price for the chosen number appears on the button.
    this.owned.setData({ data: price().map(([kind, code]) => [kind, code]) });
    // Must come before `showNum()`, which reads the stepper's number and should see it under the
    // new limit.
    this.stepper.limitTo(hasNum);
    this.showNum();
  }

  protected override onShow(): void {
    this.listen(this.stepper, NumStepperEvent.Change, this.showNum);
    this.listen(BagModule.Ins, BagModuleEventType.Update, () => this.refresh());
    this.listen(this.convertBtn, TouchEventType.Click, () => askWhenSettled(() => this.convert()));
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private get item(): ItemEntity | undefined {
    // The first entry of the list is used, as a pair of kind and code; the empty array stands in
    // for a missing row, so the getter gives undefined instead of failing.
    const [item] = HeroTable.get(this.args.heroCode)?.fragment ?? [];
    return item && EntityFactory.Ins.createByType(item[0], item[1]);
  }

  private get cost(): Thing[] {
    // At 50 a piece, 4 pieces cost 200 and 40 cost 2000.
    return price().map(([kind, code, num]) => [kind, code, num * this.stepper.num]);
  }

  private showNum(): void {
    const { cost } = this;
    const { num } = this.stepper;
    // A copy with the chosen number, so the item's own entity keeps its count. The item is sure to
    // exist when `refresh()` calls this, since it returns early without one.
    this.source.data = { ...this.item!.entity, num };
    this.target.data = { kind: EntityType.Item, code: UNIVERSAL, num };
    this.convertBtn.cost = costOf(cost);
    // Zero is tested separately, because a cost of nothing would not tell that there is nothing to
    // convert. The grey button still takes taps, and `convert()` answers them with a toast.
    this.convertBtn.color = num && EntityFactory.Ins.checkCost(cost) ? BtnColor.YELLOW : BtnColor.GRAY;
  }

  private convert(): void {
    // Cost and number are fixed at the tap, so the request carries the same number the
    // confirmation names.
    const { cost, item } = this;
    const { num } = this.stepper;
    if (!item || !num || !EntityFactory.Ins.checkCost(cost)) {
      toast.show('道具不足');
      return;
    }
    whenConfirmed({ cost, actionText: `，转换${num}个${item.name}？` }, () => {
      // Sent from the confirmation's callback; the popup closes without waiting for the answer.
      HeroItemProxy.Ins.exchangeItem({ code: item.code, num });
      this.close();
    });
  }
}

const price = () => priceOf('heroItemPrice');

sampleArgs(HeroItemUsePopup, () => {
  // Gives the sample hero 7 fragments to convert.
  BagModule.Ins.setAll([{ code: 30800401, num: 7 }]);
  return { heroCode: 41400401 };
});
