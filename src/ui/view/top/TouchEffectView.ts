import { RegisterClass } from '../../../core/base/RegisterClass';
import type { NodeTouchEvent } from '../../../engine/input/NodeTouchEvent';
import { instantiate } from '../../../engine/instantiate';
import { tween } from '../../../engine/tween';
import { EmbeddedView } from '../EmbeddedView';

/** Shows the player where they touch. */
@RegisterClass('TouchEffectView')
export class TouchEffectView extends EmbeddedView {
  override blockInput = false;
  private readonly spark = this.g('spark');

  protected override onShow(): void {
    this.listen(this.root!, 'touch-start', this.onTouch);
  }

  private onTouch({ location }: NodeTouchEvent): void {
    const spark = instantiate(this.spark);
    spark.position = this.root!.toLocal(location);
    spark.active = true;
    this.root!.addChild(spark);
    tween(spark)
      .to(0.35, { scale: 1.6, opacity: 0, angle: 90 })
      .call(() => spark.destroy())
      .start();
  }
}
