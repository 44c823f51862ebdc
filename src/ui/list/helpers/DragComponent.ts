import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { ScrollView } from '../../../engine/components/ScrollView';
import { field } from '../../../engine/fields';
import { Rect } from '../../../engine/math';
import type { Node } from '../../../engine/Node';

/** Spares the drawing of what a scroll view's content has outside the view. */
@RegisterClass('DragComponent')
export class DragComponent extends BaseComponent {
  @field scrollView?: ScrollView;
  /** By default the scroll view's. */
  @field content?: Node;

  override onEnable(): void {
    super.onEnable();
    this.content ??= this.scrollView?.content;
    this.content?.on('child-removed', draw, this);
  }

  override onDisable(): void {
    super.onDisable();
    this.content?.off('child-removed', draw, this);
    this.content?.children.forEach(draw);
  }

  /** Scrolling, layouts and animations all move the children, so every frame looks where they are. */
  override lateUpdate(): void {
    const { scrollView, content } = this;
    if (!scrollView || !content) return;
    const view = scrollView.node.localRect();
    const { x, y } = content.toLocal(scrollView.node.toWorld(view));
    const far = content.toLocal(scrollView.node.toWorld({ x: view.right, y: view.top }));
    const shown = new Rect(x, y, far.x - x, far.y - y);
    for (const child of content.children) child.culled = !child.rect().intersects(shown);
  }
}

function draw(child: Node): void {
  child.culled = false;
}
