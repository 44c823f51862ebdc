/*
 * Fits a speech bubble to its text when the component is enabled, and hangs it on its node by the
 * edge that `dir` names. `draw` measures the text unwrapped, decides whether it has to wrap,
 * measures again and then sizes the node and places the text.
 */
import { BaseComponent } from '../core/base/BaseComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';

/** Which of its edges stands at the node's place. */
export enum BubbleDir {
  Middle = 0,
  Below = 1,
  Above = 2,
  Right = 3,
  Left = 4,
}

const anchors = {
  [BubbleDir.Middle]: [0.5, 0.5],
  [BubbleDir.Below]: [0.5, 0],
  [BubbleDir.Above]: [0.5, 1],
  [BubbleDir.Right]: [1, 0.5],
  [BubbleDir.Left]: [0, 0.5],
} as const;

/** A longer line wraps. */
const WIDEST = 270;
const LINE = 40;

/** A speech bubble that is as large as its text. */
@RegisterClass('GuideTipBubble')
export class GuideTipBubble extends BaseComponent {
  @field label!: Label;
  @field dir = BubbleDir.Middle;
  @field tip_str = '';

  override onEnable(): void {
    super.onEnable();
    this.draw();
  }

  private draw(): void {
    const { node, label } = this;
    const { node: text } = label;
    const [anchorX, anchorY] = anchors[this.dir];
    node.setAnchor(anchorX, anchorY);
    label.overflow = 'none';
    label.string = this.tip_str;
    // With overflow off this gives the natural width, which the choice below needs. At exactly 270
    // the text already counts as long.
    label.measureNow();
    const isLong = text.width >= WIDEST;
    label.overflow = isLong ? 'resizeHeight' : 'clamp';
    text.setSize(Math.min(text.width, WIDEST), LINE);
    label.measureNow();
    node.setSize(text.width + 20, text.height + 20);
    // The anchor shifts the box, so the text is moved back to its middle and nudged: with `Above`,
    // a wrapped text in a box 60 high gets y = 5 + (0.5 - 1) * 60 = -25.
    text.x = (isLong ? 10 : 0) + (0.5 - anchorX) * node.width;
    text.y = (isLong ? 5 : 2) + (0.5 - anchorY) * node.height;
  }
}
