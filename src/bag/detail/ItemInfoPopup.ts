import { TouchEventType } from '../../core/events/TouchEventType';
import { Switch } from '../../data/SwitchKey';
import { Color } from '../../engine/Color';
import { grant } from '../../gm/ask';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { SDKMgr } from '../../platform/SDKMgr';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ItemIcon } from '../../ui/common/item/ItemIcon';
import { LayoutListView } from '../../ui/list/LayoutListView';
import { PopupView } from '../../ui/view/PopupView';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ItemData } from '../item/ItemData';
import type { ChoiceRewardCell } from './ChoiceRewardCell';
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
    this.contents.items = [];
    this.btn_gm.node.active = Boolean(SDKMgr.Ins.getSwitch(Switch.GMItems, 0));
  }

  override refresh(): void {
    const { data } = this.args;
    this.icon.loader = data;
    this.lb_name.string = data.name;
    this.lb_name.node.color = Color.fromHex(EntityConfigUtil.qualityColor(data.quality));
    this.lb_kind.string = categoryOf(data);
    this.lb_desc.string = data.description;
  }

  protected override onShow(): void {
    this.listen(this.btn_gm, TouchEventType.TouchEnd, () => {
      const { kind, code } = this.args.data;
      grant([[kind, code, TEST_AMOUNT]]);
    });
  }

  /** Nothing for things that don't lie in the bag, such as heroes: they can't be used, and hold nothing. */
  protected get item(): ItemData | undefined {
    const { data } = this.args;
    return data instanceof ItemData ? data : undefined;
  }
}
