import type { Thing } from '../../bag/item/ItemTable';
import { TouchEventType } from '../../core/events/TouchEventType';
import { BtnColor } from '../../data/BtnColor';
import { LackTipType } from '../../data/LackTipType';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { RiseRow, UpArrowLabel } from '../../ui/common/attr/UpArrowLabel';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ColorCostBtn } from '../../ui/common/button/ColorCostBtn';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { PopupView } from '../../ui/view/PopupView';
import { costOf } from './costOf';

/** Base of windows that tell what the next step makes of somebody, and take it. */
export abstract class GrowthStepPopup<Args> extends PopupView<Args> {
  private readonly rows = this.c('rows', LayoutListView<UpArrowLabel>);
  private readonly costBtn = this.c('costBtn', ColorCostBtn);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private cost: readonly Thing[] = [];
  /** Of the button, when the player can pay and when not. */
  protected readonly colors: readonly [can: BtnColor, cannot: BtnColor] = [BtnColor.CLAIM, BtnColor.INACTIVE];

  /** The player wants the step. */
  protected abstract confirm(): void;

  protected showStep(rows: readonly RiseRow[], cost: readonly Thing[]): void {
    this.rows.items = rows;
    this.cost = cost;
    this.costBtn.cost = costOf(cost);
    this.costBtn.color = this.colors[EntityFactory.Ins.checkCost(cost) ? 0 : 1];
  }

  /** If not, the player is shown where to get what is missing. */
  protected canPay(): boolean {
    return EntityFactory.Ins.checkCost(this.cost, true, LackTipType.Panel);
  }

  protected override onShow(): void {
    this.listen(this.costBtn, TouchEventType.Click, () => {
      this.confirm();
      this.closeIfLost();
    });
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(MainStateMgr.Ins, MainStateEventType.ObtainPathChosen, () => this.close());
  }
}
