import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { stopTweens, tween } from '../../engine/tween';

const HEIGHT = 10;

/** Its node floats up and down, and so asks to be tapped. */
@RegisterClass('Bobbing')
export class Bobbing extends BaseComponent {
  private home = 0;

  override onEnable(): void {
    super.onEnable();
    const { y } = this.node;
    this.home = y;
    tween(this.node)
      .to(1, { y: y + HEIGHT })
      .to(1, { y: y - HEIGHT })
      .repeatForever()
      .start();
  }

  override onDisable(): void {
    super.onDisable();
    stopTweens(this.node);
    this.node.y = this.home;
  }
}
