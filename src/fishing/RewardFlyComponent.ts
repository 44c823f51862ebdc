import { BaseComponent } from '../core/base/BaseComponent';
import { RegisterClass } from '../core/base/RegisterClass';
import { RandomUtil } from '../core/math/RandomUtil';
import type { Label } from '../engine/components/Label';
import { field } from '../engine/fields';
import { instantiate } from '../engine/instantiate';
import type { PointLike } from '../engine/math';
import type { Node } from '../engine/Node';
import { stopTweens, tween } from '../engine/tween';
import { GameSprite } from '../ui/widgets/GameSprite';
import { ArcMover } from './ArcMover';
import { FishingModule } from './FishingModule';

/** Seconds from the first icon's way to the bar until the gain shows. */
const ARRIVAL = 0.76;

/** Throws what a sale has brought out of the water and into the bar above, where it then counts. */
@RegisterClass('RewardFlyComponent')
export class RewardFlyComponent extends BaseComponent {
  /** Every icon looks like it. */
  @field item!: Node;
  /** Where they go. */
  @field target!: Node;
  /** "+5", on the way out of the bar. */
  @field addLabel!: Label;
  /** "x2精魂" */
  @field lb_mul!: Label;
  private movers: ArcMover[] = [];
  /** All that were ever needed at once; those at rest are hidden. */
  private readonly icons: Node[] = [];
  private gain = 0;

  /** With a `rate` above 1 it says how many times the usual price it was. */
  play(icon: string, name: string, start: PointLike, count: number, gain: number, rate: number): void {
    this.gain = gain;
    for (let i = 0; i < count; i++) this.throwOut(icon, start);
    stopTweens(this.lb_mul.node);
    Object.assign(this.lb_mul.node, { x: start.x, y: start.y, opacity: 0 });
    this.lb_mul.string = `x${rate}${name}`;
    if (rate > 1) tween(this.lb_mul.node).to(0.5, { opacity: 255 }).start();
  }

  private throwOut(icon: string, { x, y }: PointLike): void {
    const node = this.icons.find(icon => !icon.active) ?? this.newIcon();
    node.getComponent(GameSprite)!.source = icon;
    node.setScale(0.4);
    Object.assign(node, {
      active: true,
      opacity: 255,
      x: x + RandomUtil.randomRange(-100, 100),
      y: y + RandomUtil.randomRange(-10, 10),
    });
    const drop = -50 * RandomUtil.rangeInt(2, 3);
    const mover = new ArcMover(node, 50 * RandomUtil.rangeInt(1, 5), drop, RandomUtil.randomRange(0.4, 0.5));
    this.movers.push(mover);
    tween(mover)
      .to(RandomUtil.randomRange(0.5, 0.9), { t: 1 }, { easing: 'bounceOut' })
      .delay(RandomUtil.randomRange(0, 0.5))
      .call(() => this.gather())
      .start();
  }

  private newIcon(): Node {
    const icon = instantiate(this.item);
    this.node.addChild(icon);
    this.icons.push(icon);
    return icon;
  }

  /** The first one that lies still takes all others along. */
  private gather(): void {
    const { x, y } = this.node.toLocal(this.target.toWorld());
    for (const mover of this.movers.splice(0)) {
      stopTweens(mover);
      tween(mover.node)
        .to(RandomUtil.randomRange(0.4, 0.6), { x, y, angle: 180 }, { easing: 'cubicIn' })
        .call(icon => hide(icon))
        .start();
    }
    this.scheduleOnce(this.showGain, ARRIVAL);
  }

  private readonly showGain = (): void => {
    const { node } = this.addLabel;
    const { x, y } = this.node.toLocal(this.target.toWorld());
    this.addLabel.string = `+${this.gain}`;
    stopTweens(node);
    Object.assign(node, { active: true, x, y: y - 44 });
    node.setScale(0);
    tween(node)
      .to(0.2, { scale: 1 }, { easing: 'circOut' })
      .delay(1)
      .to(0.2, { scale: 0 }, { easing: 'circIn' })
      .call(() => FishingModule.Ins.holdReward())
      .start();
    tween(this.lb_mul.node).to(0.5, { opacity: 0 }).start();
  };

  override onDisable(): void {
    super.onDisable();
    this.unschedule(this.showGain);
    for (const mover of this.movers.splice(0)) stopTweens(mover);
    for (const node of [...this.icons, this.addLabel.node]) hide(node);
    stopTweens(this.lb_mul.node);
    this.lb_mul.node.opacity = 0;
  }
}

function hide(node: Node): void {
  stopTweens(node);
  node.active = false;
}
