import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { ColorBtn } from '../../../ui/common/button/ColorBtn';
import { LayoutListView } from '../../../ui/list/LayoutListView';
import { PopupView } from '../../../ui/view/PopupView';
import { sampleArgs } from '../../../ui/view/samples';
import type { ActRoundPreviewItem, PreviewedTask } from './ActRoundPreviewItem';

interface PreviewArgs {
  list: readonly PreviewedTask[];
}

/** The tasks of the next round. */
@RegisterClass('ActRoundPreviewPopup')
export class ActRoundPreviewPopup extends PopupView<PreviewArgs> {
  readonly list = this.c('list', LayoutListView<ActRoundPreviewItem>);
  private readonly closeBtn = this.c('closeBtn', ColorBtn);

  override onOpen(args: PreviewArgs): void {
    super.onOpen(args);
    this.list.items = args.list;
  }

  protected override onShow(): void {
    super.onShow();
    this.listen(this.closeBtn, TouchEventType.Click, this.close);
  }
}

sampleArgs(ActRoundPreviewPopup, () => ({
  list: [
    {
      title: '战胜敌人15波',
      list: [
        [1, 1, 30],
        [3, 30000026, 3],
      ],
    },
    {
      title: '使用道具15个',
      list: [
        [1, 1, 30],
        [3, 30000026, 4],
      ],
    },
  ],
}));
