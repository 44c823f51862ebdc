import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { MathUtil } from '../../../core/math/MathUtil';
import { engine } from '../../../engine/Engine';
import { field } from '../../../engine/fields';
import type { NodeTouchEvent } from '../../../engine/input/NodeTouchEvent';
import type { PointLike } from '../../../engine/math';
import type { Node } from '../../../engine/Node';
import type { LayoutListView } from '../../list/LayoutListView';
import { DoubleTap } from '../../widgets/DoubleTap';
import { type Things, toRecords } from '../item/ItemGrid';
import type { ItemIcon } from '../item/ItemIcon';

/** Of the bubble, beside its icons. */
const MARGIN = 44;

/** Lists rewards in a speech bubble beside the node that was tapped, until the next touch. */
@RegisterClass('RewardBubble')
export class RewardBubble extends BaseComponent {
  /** Covers the screen. */
  @field root!: Node;
  @field bubble!: Node;
  @field list!: LayoutListView<ItemIcon>;

  /** In world units. The bubble stays on the screen, and on a wide one in its middle part. */
  show(rewards: Things | undefined, position: PointLike, offset: PointLike = { x: 0, y: 0 }): void {
    const records = toRecords(rewards);
    this.root.active = records.length > 0;
    if (!records.length) return;
    this.list.items = records;
    const { itemWidth, content, node } = this.list;
    const { spacingX } = content!;
    this.bubble.width = (records.length * (itemWidth + spacingX) - spacingX) * node.scaleX + MARGIN;
    const { visible, design } = engine.screen;
    const { width, height } = this.bubble;
    const side = (visible.width - design.width) / 2 + width / 2;
    this.bubble.position = this.root.toLocal({
      x: MathUtil.clamp(position.x + offset.x, side, visible.width - side),
      y: MathUtil.clamp(position.y + offset.y, height / 2, visible.height - height / 2),
    });
  }

  hide(): void {
    this.root.active = false;
  }

  override onEnable(): void {
    super.onEnable();
    this.listen(this.root, 'touch-start', (touch: NodeTouchEvent) => {
      if (!DoubleTap.Ins.isRepeat(touch)) this.hide();
    });
  }

  override onDisable(): void {
    super.onDisable();
    this.hide();
  }
}
