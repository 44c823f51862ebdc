import { RegisterClass } from '../../../core/base/RegisterClass';
import { Color } from '../../../engine/Color';
import { LabelOutline } from '../../../engine/components/LabelOutline';
import { Layout } from '../../../engine/components/Layout';
import { Node } from '../../../engine/Node';
import { GameLabel } from '../../widgets/GameLabel';
import { GameSprite } from '../../widgets/GameSprite';
import { RisingTip } from '../toast/RisingTips';

/** A short text with a picture behind it, for `FlyTipMgr`. */
@RegisterClass('FlyTipItem')
export class FlyTipItem extends RisingTip {
  label!: GameLabel;
  icon!: GameSprite;

  override recover(): void {
    super.recover();
    this.icon.clear();
  }

  protected override build(): Node {
    const root = new Node('flyTip');
    const layout = root.addComponent(Layout);
    Object.assign(layout, { type: 'horizontal', resizeMode: 'container', affectedByScale: true, spacingX: 4 });
    const [text, picture] = [new Node('text'), new Node('icon')];
    this.label = text.addComponent(GameLabel);
    this.label.fontSize = 32;
    Object.assign(text.addComponent(LabelOutline), { color: Color.BLACK, width: 3 });
    this.icon = picture.addComponent(GameSprite);
    for (const part of [text, picture]) root.addChild(part);
    return root;
  }
}
