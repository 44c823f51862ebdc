import { field } from '../fields';
import type { NodeTouchEvent } from '../input/NodeTouchEvent';
import type { Node } from '../Node';
import { registerClass } from '../registry';
import { ProgressBar } from './ProgressBar';

/** A progress bar that the player sets with a finger. */
export class Slider extends ProgressBar {
  /** A child that follows the finger from the left edge to the right one. */
  @field handle?: Node;

  protected override show(): void {
    super.show();
    const { width, anchorX } = this.node;
    if (this.handle) this.handle.x = (this.progress - anchorX) * width;
  }

  override onEnable(): void {
    this.node.on('touch-start', this.follow, this);
    this.node.on('touch-move', this.follow, this);
  }

  override onDisable(): void {
    this.node.offTarget(this);
  }

  private follow(event: NodeTouchEvent): void {
    this.progress = this.node.toLocalCorner(event.location).x / this.node.width;
  }
}

registerClass('Slider', Slider);
