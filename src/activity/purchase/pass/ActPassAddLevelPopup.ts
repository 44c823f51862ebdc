import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EATYE } from '../../../data/EATYE';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../../ui/common/button/ColorCostBtn';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { NumStepper, NumStepperEvent } from '../../../ui/common/stepper/NumStepper';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { sampleArgs } from '../../../ui/view/samples';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import type { ActArgs } from '../../view/ActWindow';
import { BaseActPopup } from '../../view/BaseActPopup';
import type { ExpPassAct } from './ExpPassAct';
import { passOf } from './PassAct';
import type { LevelPurchase } from './passes';
import { samplePass } from './samplePass';
import { totalOf } from './totalOf';

/** Sells levels of a pass that the player has bought. */
@RegisterClass('ActPassAddLevelPopup')
export class ActPassAddLevelPopup extends BaseActPopup {
  readonly lb_use = this.c('lb_use', GameLabel);
  readonly rewards = this.c('rewards', ScrollListView<ItemIcon>);
  readonly stepper = this.c('stepper', NumStepper);
  readonly btn_buy = this.c('btn_buy', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(args: ActArgs): void {
    super.onOpen(args);
    this.stepper.begin();
  }

  private get pass(): ExpPassAct {
    return passOf(this.code);
  }

  override refresh(args?: ActArgs): void {
    super.refresh(args);
    const { level, maxLevel, isBought } = this.pass;
    // The next stage has begun, or the player has gained the last level meanwhile.
    if (!isBought || level >= maxLevel) this.close();
    this.stepper.limitTo(maxLevel - level);
    this.showChoice();
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.stepper, NumStepperEvent.Change, this.showChoice);
    this.listen(this.btn_buy, TouchEventType.Click, this.onBuy);
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }

  private showChoice(): void {
    const { level, levels, rows } = this.pass;
    const target = level + this.stepper.num;
    const isChosen = (id: number) => level < id && id <= target;
    const costs = levels.flatMap(([id, , cost]) => (isChosen(id) ? [cost] : []));
    const things = rows.flatMap(({ id, free, paid }) => (isChosen(id) ? [...free, ...paid] : []));
    this.lb_use.string = `${target}级`;
    this.btn_buy.cost = totalOf(costs)[0];
    this.rewards.items = totalOf(things);
  }

  private onBuy(): void {
    const { cost } = this.btn_buy;
    if (!cost || !EntityFactory.Ins.checkCost([[cost.kind, cost.code, cost.num ?? 0]], true)) return;
    this.actNotifyFirst<LevelPurchase>({ num: this.stepper.num, orderCode: this.pass.data?.stage });
    this.close();
  }
}

sampleArgs(ActPassAddLevelPopup, () => samplePass(EATYE.Act123, true));
