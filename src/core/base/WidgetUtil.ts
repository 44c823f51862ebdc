import { Widget } from '../../engine/components/Widget';
import type { Node } from '../../engine/Node';

export class WidgetUtil {
  /** Keeps the node at these distances from its parent's edges or middle. A negative one switches its alignment off. */
  static setWidget(
    node: Node,
    top = -1,
    bottom = -1,
    left = -1,
    right = -1,
    horizontalCenter = -1,
    verticalCenter = -1,
  ): Widget {
    const widget = node.getComponent(Widget) ?? node.addComponent(Widget);
    const distance = (value: number) => (value >= 0 ? value : undefined);
    widget.top = distance(top);
    widget.bottom = distance(bottom);
    widget.left = distance(left);
    widget.right = distance(right);
    widget.centerX = distance(horizontalCenter);
    widget.centerY = distance(verticalCenter);
    widget.align();
    return widget;
  }

  static setSizeAndAnchor(node: Node, width: number, height: number, anchorX = 0.5, anchorY = 0.5): Node {
    node.setSize(width, height);
    node.setAnchor(anchorX, anchorY);
    return node;
  }

  static setNodeOpacity(node: Node, opacity: number): void {
    node.opacity = opacity;
  }

  /** Appends the names below a node in drawing order. A component that lists `orders` speaks for its subtree. */
  static collectNodeOrder(node: Node, out: string[]): void {
    out.push(node.name);
    for (const component of node.components) {
      const { orders } = component as { orders?: readonly string[] };
      if (!orders?.length) continue;
      out.push(...orders);
      return;
    }
    for (const child of node.children) WidgetUtil.collectNodeOrder(child, out);
  }
}
