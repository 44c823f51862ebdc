import { RegisterClass } from '../../../core/base/RegisterClass';
import { ResPath } from '../../../core/res/ResPath';
import { Layout } from '../../../engine/components/Layout';
import { Node } from '../../../engine/Node';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { RisingTip } from './RisingTips';

const PADDING = 30;
const HEIGHT = 44;

/** One notice: a strip with two texts that grows to the right. */
@RegisterClass('FloatTipRecord')
export class FloatTipRecord extends RisingTip {
  nameLabel!: GameLabel;
  textLabel!: GameLabel;

  protected override build(): Node {
    const root = new Node('floatTip');
    root.setSize(0, HEIGHT);
    root.setAnchor(0, 0.5);
    const background = root.addComponent(GameSprite);
    Object.assign(background, { type: 'sliced', sizeMode: 'custom', source: ResPath.commonPath('tip_bg') });
    const layout = root.addComponent(Layout);
    Object.assign(layout, { type: 'horizontal', resizeMode: 'container', affectedByScale: true });
    Object.assign(layout, { paddingLeft: PADDING, paddingRight: PADDING });
    this.nameLabel = addLabel(root);
    this.textLabel = addLabel(root);
    return root;
  }
}

function addLabel(root: Node): GameLabel {
  const node = new Node('text');
  const label = node.addComponent(GameLabel);
  label.fontSize = 22;
  root.addChild(node);
  return label;
}
