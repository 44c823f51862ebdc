import type { Node } from '../../engine/Node';

export class WidgetUtil {
  static setSizeAndAnchor(node: Node, width: number, height: number, anchorX = 0.5, anchorY = 0.5): Node {
    node.setSize(width, height);
    node.setAnchor(anchorX, anchorY);
    return node;
  }

  static setNodeOpacity(node: Node, opacity: number): void {
    node.opacity = opacity;
  }

  /** Appends the names below a node in drawing order. A component that lists `renderOrderNames` speaks for its subtree. */
  static collectNodeOrder(node: Node, out: string[]): void {
    out.push(node.name);
    for (const component of node.components) {
      const { renderOrderNames } = component as { renderOrderNames?: readonly string[] };
      if (!renderOrderNames?.length) continue;
      out.push(...renderOrderNames);
      return;
    }
    for (const child of node.children) WidgetUtil.collectNodeOrder(child, out);
  }
}
