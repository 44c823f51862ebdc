import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { ColorBtn } from '../../ui/common/button/ColorBtn';
import { ScrollListView } from '../../ui/list/ScrollListView';
import { PopupView } from '../../ui/view/PopupView';
import { sampleArgs } from '../../ui/view/samples';
import type { ActScoreTierItem, TierRow } from './ActScoreTierItem';

const ROW = 147;
const LONGEST = 920;

/** What each score brings. */
@RegisterClass('ActScoreTierPopup')
export class ActScoreTierPopup extends PopupView<readonly TierRow[]> {
  private readonly closeBtn = this.c('closeBtn', ColorBtn);
  readonly list = this.c('list', ScrollListView<ActScoreTierItem>);

  override refresh(): void {
    this.list.node.height = Math.min(LONGEST, ROW * this.args.length);
    this.list.items = this.args;
  }

  protected override onShow(): void {
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(ActScoreTierPopup, () =>
  [5, 10, 20, 30, 50].map((score, i) => ({
    text: `${score}分`,
    rewards: [
      [1, 1, score * 10],
      [3, 30000001 + i, i + 1],
    ],
    state: i < 2 ? '已领取' : '未达成',
  })),
);
