import { RegisterClass } from '../../../core/base/RegisterClass';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { Sprite } from '../../../engine/components/Sprite';
import { engine } from '../../../engine/Engine';
import { EmbeddedView } from '../EmbeddedView';
import { UIMgr } from '../UIMgr';

/** The land on both sides of the game, where the screen is wider. It also covers what reaches out of the game, for touches, too. */
@RegisterClass('SideFrameView')
export class SideFrameView extends EmbeddedView {
  override blockInput = false;
  override coverNotch = true;
  private readonly left = this.c('left', Sprite);
  private readonly right = this.c('right', Sprite);

  protected override onShow(): void {
    this.listen(engine, 'resize', this.refresh);
  }

  /** Both show their part of one picture, which is as large as the screen or larger. */
  override refresh(): void {
    const { visible, design } = engine.screen;
    for (const { node } of [this.left, this.right]) {
      node.setScale(Math.max(visible.width / node.width, visible.height / node.height));
    }
    const { width, scale } = this.left.node;
    this.left.fillRange = this.right.fillRange = (1 - design.width / (width * scale)) / 2;
    this.right.fillStart = 1 - this.right.fillRange;
  }
}

/** From now on; whoever turns a tablet gets them then. */
export function frameWideScreens(): void {
  const frame = () => {
    const { visible, design } = engine.screen;
    const isWide = visible.width > design.width;
    if (isWide && !UIMgr.Ins.isOpen(SideFrameView)) UIMgr.Ins.open(SideFrameView, ViewLayerType.Top);
  };
  frame();
  engine.on('resize', frame);
}
