import type { Thing } from '../../bag/item/ItemTable';
import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { NumFormat } from '../../core/text/NumFormat';
import { field } from '../../engine/fields';
import { instantiate } from '../../engine/instantiate';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { GameSprite } from '../../ui/widgets/GameSprite';

/** Seconds from one thing to the next. */
const GAP = 0.5;

/** Things that leap out of a place and fly to another. */
@RegisterClass('RewardFlights')
export class RewardFlights extends BaseComponent {
  /** A picture with an amount, copied for each thing. */
  @field template!: Node;

  /** Both places are in the world. */
  fly(things: readonly Thing[], from: PointLike, to: PointLike, pace: number, onLanded: () => void): void {
    const { x, y } = this.node.toLocal(from);
    const goal = this.node.toLocal(to);
    things.forEach((thing, i) => {
      const flyer = this.take(thing);
      flyer.setPosition(x, y);
      flyer.setScale(0);
      const hop = 0.15 / pace;
      tween(flyer)
        .delay((GAP * i) / pace)
        .to(0.2, { scale: 0.5 })
        .to(hop, { y: y + 10, scale: 1 })
        .to(hop, { y })
        .to(hop, { y: y - 10 })
        .to(hop, { y })
        .to(0.2 / pace, { x: goal.x, y: goal.y, scale: 0.3 }, { easing: 'cubicIn' })
        .call(() => {
          flyer.active = false;
          onLanded();
        })
        .start();
    });
  }

  /** A copy that is free, or a new one. */
  private take([kind, code, num]: Thing): Node {
    const free = this.node.children.find(node => node !== this.template && !node.active) ?? instantiate(this.template);
    this.node.addChild(free);
    free.active = true;
    free.getComponentsInChildren(GameSprite)[0]!.source = EntityFactory.Ins.createByType(kind, code)?.icon ?? '';
    free.getComponentsInChildren(GameLabel)[0]!.string = NumFormat.formatNum(num, 'x');
    return free;
  }

  rest(): void {
    for (const node of this.node.children) {
      stopTweens(node);
      node.active = false;
    }
  }
}
