import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { ScrollCell } from '../ScrollListView';
import { ListHelperComponent } from './ListHelperComponent';

/** Cells shrink with their distance from the middle of the view. */
@RegisterClass('ScaleByDistanceHelper')
export class ScaleByDistanceHelper extends ListHelperComponent {
  /** From this distance on cells have their smallest size. */
  @field range = 100;
  @field minScale = 1;
  @field maxScale = 1;
  /** The nearer a cell is, the farther it lies in front. */
  @field reorder = false;

  override onCellCreated({ node }: ScrollCell): void {
    this.scale(node);
  }

  override onScrolled(): void {
    for (const { node } of this.list.cells) this.scale(node);
  }

  private scale(node: Node): void {
    const { scrollView, content, layout, itemTemplate } = this.list;
    const view = content?.parent;
    if (!scrollView || !view) return;
    const { x, y } = scrollView.offset();
    const distance = Math.abs(layout!.type === 'vertical' ? node.y + y + view.height / 2 : node.x + x - view.width / 2);
    const nearness = Math.max(0, 1 - distance / this.range);
    node.setScale((this.minScale + (this.maxScale - this.minScale) * nearness) * itemTemplate!.scaleX);
    if (this.reorder) node.zIndex = -Math.round(distance);
  }
}
