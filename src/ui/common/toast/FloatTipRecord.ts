import { RegisterClass } from '../../../core/base/RegisterClass';
import type { PoolObject } from '../../../core/pool/ObjectPool';
import { ResPath } from '../../../core/res/ResPath';
import { Layout } from '../../../engine/components/Layout';
import { Node } from '../../../engine/Node';
import { stopTweens } from '../../../engine/tween';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';

const PADDING = 30;
const HEIGHT = 44;

/** One notice: a strip with two texts that grows to the right. */
@RegisterClass('FloatTipRecord')
export class FloatTipRecord implements PoolObject {
  root!: Node;
  nameLabel!: GameLabel;
  textLabel!: GameLabel;
  /** How far it rises. */
  toY = 0;

  impl(): void {
    // The screen that it hung on may have taken it along.
    if (!this.root?.isValid) this.build();
  }

  recover(): void {
    stopTweens(this.root);
    this.root.removeFromParent();
  }

  private build(): void {
    this.root = new Node('floatTip');
    this.root.setSize(0, HEIGHT);
    this.root.setAnchor(0, 0.5);
    const background = this.root.addComponent(GameSprite);
    Object.assign(background, { type: 'sliced', sizeMode: 'custom', source: ResPath.commonPath('tip_bg') });
    const layout = this.root.addComponent(Layout);
    Object.assign(layout, { type: 'horizontal', resizeMode: 'container', affectedByScale: true });
    Object.assign(layout, { paddingLeft: PADDING, paddingRight: PADDING });
    this.nameLabel = this.addLabel();
    this.textLabel = this.addLabel();
  }

  private addLabel(): GameLabel {
    const node = new Node('text');
    const label = node.addComponent(GameLabel);
    label.fontSize = 22;
    this.root.addChild(node);
    return label;
  }
}
