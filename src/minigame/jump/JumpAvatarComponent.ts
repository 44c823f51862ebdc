import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { MathUtil } from '../../core/math/MathUtil';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { field } from '../../engine/fields';
import type { PointLike } from '../../engine/math';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';
import type { HeroSpine } from '../../hero/model/HeroSpine';
import type { SpinePlayer } from '../../ui/widgets/SpinePlayer';
import { FloatNumTip } from '../score/FloatNumTip';
import { playEffect } from './playEffect';

const CENTRE_COLOR = '#89f2cc';
const USUAL_COLOR = '#fff99f';

/** Who jumps. The node stands at the feet, and the body turns around its middle. */
@RegisterClass('JumpAvatarComponent')
export class JumpAvatarComponent extends BaseComponent {
  @field body!: Node;
  @field figure!: HeroSpine;
  /** Shows points, see `FloatNumTip`. */
  @field tip!: Node;
  @field sparks!: SpinePlayer;

  /** From the sky to its first platform. */
  dropIn({ x, y }: PointLike, onLanded: () => void): void {
    this.halt();
    this.node.opacity = 255;
    this.node.setPosition(x, y + 200);
    tween(this.node)
      .to(0.2, { y: y - 10 })
      .to(0.08, { y: y + 50 })
      .to(0.07, { y: y - 5 })
      .to(0.06, { y: y + 10 })
      .to(0.03, { y })
      .call(onLanded)
      .start();
  }

  /** Along the curve that the three points span, with a somersault on the way up. */
  jump([from, top, to]: readonly [PointLike, PointLike, PointLike], onLanded: () => void): void {
    const turn = to.x > from.x ? -360 : 360;
    const moveTo = (t: number) => {
      this.node.position = MathUtil.bezier2(from, top, to, t);
    };
    const rise = (_: Node, ratio: number) => {
      moveTo(ratio / 2);
      this.body.angle = turn * ratio;
    };
    const sink = (_: Node, ratio: number) => moveTo((1 + ratio) / 2);
    tween(this.node)
      .to(0.3, {}, { easing: 'quadOut', onUpdate: rise })
      .to(0.2, {}, { onUpdate: sink })
      .delay(0.1)
      .call(onLanded)
      .start();
  }

  slideTo({ x, y }: PointLike, onEnd: () => void): void {
    tween(this.node).to(0.2, { x, y }).call(onEnd).start();
  }

  fall(): void {
    tween(this.node).by(0.5, { y: -150, opacity: -255 }).start();
  }

  /** Whatever it does. */
  halt(): void {
    stopTweens(this.node);
    this.body.angle = 0;
  }

  face(isRight: boolean): void {
    this.figure.node.scaleX = (isRight ? 1 : -1) * this.figure.node.scaleY;
  }

  showPoints(points: number, isCentre: boolean): void {
    const tip = PoolMgr.Ins.impl(FloatNumTip);
    tip.init(this.tip);
    tip.setNum(1, points, this.node, { posy: 150, fontSize: 40, colorHex: isCentre ? CENTRE_COLOR : USUAL_COLOR });
    if (isCentre) playEffect(this.sparks);
  }

  override onDisable(): void {
    super.onDisable();
    this.halt();
  }
}
