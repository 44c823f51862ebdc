import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';

const halfOf = ({ width, scaleX }: Node) => (width * scaleX) / 2;

/** Pictures that pass by from the right to the left, one behind the other, without an end. */
@RegisterClass('MarqueeStrip')
export class MarqueeStrip extends BaseComponent {
  @field nodes: Node[] = [];
  /** Units in a second. */
  @field speed = 1200;
  /** Between two of them. */
  @field gap = 100;

  override onEnable(): void {
    super.onEnable();
    this.nodes.forEach((node, i) => {
      if (i) this.putBehind(node, this.nodes[i - 1]!);
      else node.x = 0;
    });
  }

  override update(dt: number): void {
    const edge = -halfOf(this.node);
    this.nodes.forEach((node, i) => {
      node.x -= dt * this.speed;
      if (node.x + halfOf(node) < edge) this.putBehind(node, this.nodes.at(i - 1)!);
    });
  }

  private putBehind(node: Node, other: Node): void {
    node.x = other.x + halfOf(other) + this.gap + halfOf(node);
  }
}
