import { TouchEventType } from '../../core/events/TouchEventType';
import { QualityColor } from '../../data/Quality';
import { Switch } from '../../data/SwitchKey';
import { Color } from '../../engine/Color';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { bagPort } from '../bagPort';
import type { Thing } from '../item/ItemTable';
import type { ChoiceReward, ChoiceRewardCell } from './ChoiceRewardCell';
import { categoryOf } from './categoryOf';

/** What testers get of a thing at once. */
const TEST_AMOUNT = 10000;

/** Tells what a thing is: its name, its picture, what sort of thing it is and what is in it. */
export abstract class ItemInfoPopup<Args extends { data: ItemEntity }> extends PopupView<Args> {
  protected readonly icon = this.c('itemIcon', ItemIcon);
  readonly contents = this.c('contents', LayoutListView<ChoiceRewardCell>);
  private readonly lb_name = this.c('lb_name', GameLabel);
  private readonly lb_kind = this.c('lb_kind', GameLabel);
  private readonly lb_desc = this.c('lb_desc', GameLabel);
  private readonly btn_gm = this.c('btn_gm', ColorBtn);

  override onOpen(): void {
    this.btn_gm.node.active = Boolean(SDKMgr.Ins.getSwitch(Switch.GMItems, 0));
  }

  override refresh(): void {
    const { data } = this.args;
    this.icon.loader = data;
    this.lb_name.string = data.name;
    this.lb_name.node.color = Color.fromHex(QualityColor[data.quality] ?? '#ffffff');
    this.lb_kind.string = categoryOf(data);
    this.lb_desc.string = data.description;
  }

  protected override onShow(): void {
    this.listen(this.btn_gm, TouchEventType.TouchEnd, () => {
      const { kind, code } = this.args.data;
      bagPort.grant([[kind, code, TEST_AMOUNT]]);
    });
  }

  /** Without any the list takes no room. */
  protected showContents(things: readonly Thing[], choosable: boolean, height: number): void {
    this.contents.items = things.map(
      ([kind, code, num]): ChoiceReward => ({ kind, code, num, choosable, selected: false }),
    );
    this.contents.node.active = things.length > 0;
    this.contents.node.height = height;
  }
}
