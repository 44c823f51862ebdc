import { RegisterClass } from '../../../core/base/RegisterClass';
import { engine } from '../../../engine/Engine';
import { EmbeddedView } from '../EmbeddedView';

/** Covers what a wide screen shows on both sides of the game. */
@RegisterClass('SideFrameView')
export class SideFrameView extends EmbeddedView {
  override blockInput = false;
  private readonly sides = [this.g('left'), this.g('right')];

  protected override onShow(): void {
    this.listen(engine, 'resize', this.refresh);
  }

  override refresh(): void {
    const { visible, design } = engine.screen;
    for (const side of this.sides) side.width = Math.max(0, (visible.width - design.width) / 2);
  }
}
