/*
 * Fills one bounty row from its list data, so that the right end carries either the progress text
 * or the tick.
 */
import { RegisterClass } from '../core/base/RegisterClass';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import type { Node } from '../engine/Node';
import { BaseItem } from '../ui/list/BaseItem';

/** A line about one bounty beside the river. */
@RegisterClass('FishingTaskItem')
export class FishingTaskItem extends BaseItem<{ title: string; taskProgress: string; isGot: boolean }> {
  @field titleLabel!: Label;
  @field progressLabel!: Label;
  @field doneImg!: Node;

  override onRefresh(): void {
    const { title, taskProgress, isGot } = this.data;
    this.titleLabel.string = title;
    // The text and the tick share the right end of the row, so the text is emptied when the tick
    // appears.
    this.progressLabel.string = isGot ? '' : taskProgress;
    this.doneImg.active = isGot;
  }
}
