import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { Things } from '../../../ui/common/item/ItemGrid';
import type { RewardStrip } from '../../../ui/common/rank/RewardStrip';
import { BaseItem } from '../../../ui/list/BaseItem';

export interface PreviewedTask {
  title: string;
  /** What it brings. */
  list: Things;
}

@RegisterClass('ActRoundPreviewItem')
export class ActRoundPreviewItem extends BaseItem<PreviewedTask> {
  @field title!: Label;
  @field list!: RewardStrip;

  override onRefresh(): void {
    this.title.string = this.data.title;
    this.list.things = this.data.list;
  }
}
