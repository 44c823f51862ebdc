import { RegisterClass } from '../../../core/base/RegisterClass';
import type { PoolObject } from '../../../core/pool/ObjectPool';
import { Color } from '../../../engine/Color';
import { LabelOutline } from '../../../engine/components/LabelOutline';
import { Layout } from '../../../engine/components/Layout';
import { Node } from '../../../engine/Node';
import { stopTweens } from '../../../engine/tween';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';

/** A short text with a picture behind it, for `FlyTipMgr`. */
@RegisterClass('FlyTipItem')
export class FlyTipItem implements PoolObject {
  root!: Node;
  label!: GameLabel;
  icon!: GameSprite;
  /** How far it rises. */
  toY = 0;

  impl(): void {
    // The layer that it hung on may have taken it along.
    if (!this.root?.isValid) this.build();
  }

  recover(): void {
    this.icon.clear();
    stopTweens(this.root);
    this.root.removeFromParent();
  }

  private build(): void {
    this.root = new Node('flyTip');
    const layout = this.root.addComponent(Layout);
    Object.assign(layout, { type: 'horizontal', resizeMode: 'container', affectedByScale: true, spacingX: 4 });
    this.label = this.addPart().addComponent(GameLabel);
    this.label.fontSize = 32;
    Object.assign(this.label.node.addComponent(LabelOutline), { color: Color.BLACK, width: 3 });
    this.icon = this.addPart().addComponent(GameSprite);
  }

  private addPart(): Node {
    const node = new Node('part');
    this.root.addChild(node);
    return node;
  }
}
