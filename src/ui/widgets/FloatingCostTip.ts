import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import type { Node } from '../../engine/Node';
import { tween } from '../../engine/tween';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { GameSprite } from './GameSprite';

/** Shows what has just been paid, as "-5" that rises and vanishes. */
@RegisterClass('FloatingCostTip')
export class FloatingCostTip extends BaseComponent {
  /** Has a label, and perhaps a place for the thing's picture. */
  @field template!: Node;
  @field originY = 0;
  @field targetY = 70;
  /** Seconds. */
  @field tweenTime = 0.4;
  private readonly free: Node[] = [];

  showCostTip([kind, code, num]: readonly [kind: number, code: number, num: number], suffix = ''): void {
    const tip = this.free.pop() ?? instantiate(this.template);
    tip.active = true;
    this.node.addChild(tip);
    tip.getComponentsInChildren(Label)[0]!.string = `-${num}${suffix}`;
    const [icon] = tip.getComponentsInChildren(GameSprite);
    if (icon) icon.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    tween(tip)
      .set({ y: this.originY })
      .to(this.tweenTime, { y: this.targetY })
      .call(() => {
        tip.removeFromParent();
        this.free.push(tip);
      })
      .start();
  }

  override onDestroy(): void {
    for (const tip of this.free.splice(0)) tip.destroy();
    super.onDestroy();
  }
}
