import type { Thing } from '../../../bag/item/ItemTable';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import { sampleGifting } from './sampleGifting';

type GiftRewards = readonly { id: number; reward: readonly Thing[] }[];

const PER_ROW = 4;
const ROW_HEIGHT = 165.78;
const MAX_HEIGHT = 800;

/** All that the shop of a gift may have. */
@RegisterClass('ActGiftingRewardPopup')
export class ActGiftingRewardPopup extends PopupView<GiftRewards> {
  override popScale = false;
  readonly list = this.c('list', ScrollListView<ItemIcon>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override refresh(rewards = this.args): void {
    const codes = new Map(rewards.flatMap(({ reward: [thing] }) => (thing ? [[thing[1], thing]] : [])));
    const things = [...codes.values()].sort(([, a], [, b]) => a - b);
    this.list.node.height = Math.min(MAX_HEIGHT, Math.ceil(things.length / PER_ROW) * ROW_HEIGHT);
    this.list.items = things.map(([kind, code, num]) => ({ kind, code, num }));
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(ActGiftingRewardPopup, () =>
  sampleGifting[3].flatMap(([id, goods]) => goods.map(([, , reward]) => ({ id, reward }))),
);
