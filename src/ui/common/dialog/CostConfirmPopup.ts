import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { PopupView } from '../../view/PopupView';
import { sampleArgs } from '../../view/samples';
import { ImageRichText } from '../../widgets/ImageRichText';
import { ColorBtn } from '../button/ColorBtn';
import { ColorCostBtn, type Cost } from '../button/ColorCostBtn';
import { ItemGrid, type Things } from '../item/ItemGrid';

interface CostConfirmArgs {
  /** May hold markup. Without a text the pop-up shows what it showed last. */
  tip: string;
  /** Without one it is free. */
  cost?: Cost;
  gainItems?: Things;
  confirmCallback?(): void;
}

/** Shows what something costs and what it brings. */
@RegisterClass('CostConfirmPopup')
export class CostConfirmPopup extends PopupView<CostConfirmArgs> {
  private readonly tip_lb = this.c('tip_lb', ImageRichText);
  private readonly gainItems = this.c('gainItems', ItemGrid);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  private readonly costBtn = this.c('costBtn', ColorCostBtn);
  private confirmCallback?: () => void;

  override refresh({ tip, cost, gainItems, confirmCallback } = this.args): void {
    if (!tip) return;
    this.tip_lb.string = tip;
    this.gainItems.things = gainItems;
    this.costBtn.cost = cost;
    this.costBtn.string = cost ? '确定' : '免费';
    this.confirmCallback = confirmCallback;
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
    this.listen(this.costBtn, TouchEventType.Click, this.confirm);
  }

  private confirm(): void {
    const { confirmCallback } = this;
    this.confirmCallback = undefined;
    this.close();
    confirmCallback?.();
  }
}

sampleArgs(CostConfirmPopup, () => ({
  tip: '重置后返还以下材料，确定重置吗？',
  cost: { kind: 1, code: 1, num: 200 },
  gainItems: [
    [1, 2, 50000],
    [1, 4, 300],
  ],
}));
