import { instantiate } from '../../engine/instantiate';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';

/** Copies of a template that come and go beside it. Those that nobody needs wait there, hidden. */
export class Copies {
  readonly shown: Node[] = [];
  private readonly spare: Node[] = [];

  constructor(private readonly template: Node) {}

  /** Before all others. */
  show(place: PointLike): Node {
    const node = this.spare.pop() ?? instantiate(this.template);
    this.template.parent!.addChild(node);
    node.position = place;
    node.active = true;
    this.shown.push(node);
    return node;
  }

  hide(node: Node): void {
    node.active = false;
    this.shown.splice(this.shown.indexOf(node), 1);
    this.spare.push(node);
  }

  hideAll(): void {
    for (const node of [...this.shown]) this.hide(node);
  }
}
