import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import type { ScrollView } from '../../../engine/components/ScrollView';
import { field } from '../../../engine/fields';
import { NodeTouchEvent } from '../../../engine/input/NodeTouchEvent';

/** Lets the player drag a scroll view by this node, which lies outside of it. */
@RegisterClass('EventRelayComponent')
export class EventRelayComponent extends BaseComponent {
  @field target?: ScrollView;
  private isDragging = false;
  /** The target follows the first finger. */
  private pressed?: NodeTouchEvent;

  /** It hears everything before the buttons on the node do. */
  override onEnable(): void {
    super.onEnable();
    this.node.on('touch-start', this.onTouchStart, this, true);
    this.node.on('touch-move', this.onTouchMove, this, true);
    this.node.on('touch-end', this.onTouchEnd, this, true);
    this.node.on('touch-cancel', this.onTouchCancel, this, true);
  }

  override onDisable(): void {
    super.onDisable();
    this.node.offTarget(this);
    if (this.pressed) this.release(this.pressed);
  }

  private onTouchStart(touch: NodeTouchEvent): void {
    this.isDragging = false;
    this.pressed ??= touch;
    this.target?.press(touch);
  }

  private onTouchMove(touch: NodeTouchEvent): void {
    const { target } = this;
    target?.move(touch);
    if (this.isDragging || !target?.isScrolling || !target.cancelInnerTouches) return;
    this.isDragging = true;
    const { touchId, startLocation, previousLocation, location } = touch;
    touch.target!.dispatch(
      new NodeTouchEvent('touch-cancel', touchId, startLocation, previousLocation, location, true),
    );
  }

  private onTouchEnd(touch: NodeTouchEvent): void {
    this.release(touch);
    if (this.isDragging) touch.stop();
  }

  private onTouchCancel(touch: NodeTouchEvent): void {
    if (!touch.simulated) this.release(touch);
  }

  private release(touch: NodeTouchEvent): void {
    if (touch.touchId === this.pressed?.touchId) this.pressed = undefined;
    this.target?.release(touch);
  }
}
