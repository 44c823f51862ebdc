import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { Color } from '../../engine/Color';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { CostList } from '../../ui/common/cost/CostList';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { NumStepper, NumStepperEvent } from '../../ui/common/stepper/NumStepper';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { categoryOf } from '../detail/categoryOf';
import type { Thing } from '../item/ItemTable';
import { sampleItem } from '../item/sampleItem';

interface ItemExchangeArgs {
  /** Of these the first one is shown. */
  rewards: readonly Thing[];
  /** For each exchange. */
  costs?: readonly Thing[];
  maxNum: number;
  costTip?: string;
  remainText?: string;
  buttonText?: string;
  /** For the caller, who gets it back. */
  ext?: unknown;
  buyFunc?(choice: { ext: unknown; num: number }): void;
}

/** Its amount means nothing to the player. */
const LEVEL_OF_TOKEN = '令状等级';

/** The player says how often they exchange some things for another. Who opens it sends the request. */
@RegisterClass('ItemExchangePopup')
export class ItemExchangePopup extends PopupView<ItemExchangeArgs> {
  private readonly icon = this.c('itemIcon', ItemIcon);
  private readonly lb_name = this.c('lb_name', GameLabel);
  private readonly lb_kind = this.c('lb_kind', GameLabel);
  private readonly lb_num = this.c('lb_num', GameLabel);
  private readonly lb_desc = this.c('lb_desc', GameLabel);
  private readonly lb_remain = this.c('lb_remain', GameLabel);
  private readonly lb_tips = this.c('lb_tips', GameLabel);
  readonly costs = this.c('costs', CostList);
  readonly stepper = this.c('stepper', NumStepper);
  private readonly btn_ope = this.c('btn_ope', ColorBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(): void {
    this.stepper.begin();
  }

  override refresh(): void {
    const { rewards, maxNum, costTip = '', remainText = '', buttonText = '兑换' } = this.args;
    const [kind = 0, code = 0] = rewards[0] ?? [];
    const thing = EntityFactory.Ins.createByType(kind, code);
    this.icon.loader = thing;
    this.lb_name.string = thing?.name ?? '';
    this.lb_name.node.color = Color.fromHex(EntityConfigUtil.qualityColor(thing?.quality ?? 0));
    this.lb_kind.string = thing ? categoryOf(thing) : '';
    this.lb_desc.string = thing?.description ?? '';
    this.lb_num.node.active = thing?.name !== LEVEL_OF_TOKEN;
    this.lb_remain.string = remainText;
    this.lb_tips.string = costTip;
    for (const label of [this.lb_desc, this.lb_remain, this.lb_tips]) label.node.active = label.string !== '';
    this.btn_ope.string = buttonText;
    this.stepper.limitTo(maxNum);
    this.showNum();
  }

  protected override onShow(): void {
    this.listen(this.stepper, NumStepperEvent.Change, this.showNum);
    this.listen(this.btn_ope, TouchEventType.Click, this.confirm);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private showNum(): void {
    const { num } = this.stepper;
    const { costs = [] } = this.args;
    this.lb_num.string = `数量：${num}`;
    this.costs.setData({ costs: costs.map(([kind, code, each]) => [kind, code, each * num]), showHave: true });
    this.costs.node.active = costs.length > 0;
  }

  private confirm(): void {
    const { buyFunc, ext } = this.args;
    if (!buyFunc) return;
    const { num } = this.stepper;
    this.close();
    buyFunc({ ext, num });
  }
}

sampleArgs(ItemExchangePopup, () => {
  sampleItem(0); // where no tables are loaded, it brings a few rows
  return {
    rewards: [[3, 30000024, 1]] as const,
    costs: [[3, 30000002, 5]] as const,
    maxNum: 20,
    costTip: '兑换后不可退还',
    remainText: '剩余次数：20',
  };
});
