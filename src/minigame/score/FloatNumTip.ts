import { RegisterClass } from '../../core/base/RegisterClass';
import type { PoolObject } from '../../core/pool/ObjectPool';
import { PoolMgr } from '../../core/pool/PoolMgr';
import { Color } from '../../engine/Color';
import { Label } from '../../engine/components/Label';
import type { Node } from '../../engine/Node';
import { stopTweens, tween } from '../../engine/tween';

interface FloatStyle {
  /** In the parent. */
  posy?: number;
  fontSize?: number;
  colorHex?: string;
}

/** From this level on a number is large and has its picture. */
const GREAT = 4;
const RISE = 50;
const TIME = 0.5;

/**
 * A number that rises over something and is gone. Its node, from `floatNumber`, belongs to whoever lends it:
 *
 *     const tip = PoolMgr.Ins.impl(FloatNumTip);
 *     tip.init(this.tipNode);
 *     tip.setNum(1, 20, hero, { posy: 50 });
 */
@RegisterClass('FloatNumTip')
export class FloatNumTip implements PoolObject {
  private node?: Node;

  init(node: Node): void {
    this.node = node;
  }

  setNum(level: number, num: number, parent?: Node, { posy, fontSize, colorHex }: FloatStyle = {}): void {
    const { node } = this;
    if (!node) return;
    const isGreat = level >= GREAT;
    const [picture, number] = node.children as [Node, Node];
    const label = number.getComponent(Label)!;
    stopTweens(node);
    node.removeFromParent();
    parent?.addChild(node);
    node.zIndex = 1000;
    node.setPosition(0, posy || 280);
    node.setScale(isGreat ? 1.5 : 1);
    node.active = true;
    picture.active = isGreat;
    label.fontSize = fontSize || 50;
    label.string = String(num);
    number.color = Color.fromHex(colorHex ?? (isGreat ? '#ff6846' : '#fbf2af'));
    tween(node)
      .by(TIME, { y: RISE })
      .call(() => PoolMgr.Ins.recover(this))
      .start();
  }

  impl(): void {}

  recover(): void {
    const { node } = this;
    this.node = undefined;
    if (!node) return;
    stopTweens(node);
    node.active = false;
    node.removeFromParent();
  }
}
