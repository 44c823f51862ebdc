import { RegisterClass } from '../../core/base/RegisterClass';
import { avatarPath } from '../../core/res/avatar';
import { ResPath } from '../../core/res/ResPath';
import { EntityType } from '../../data/EntityType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { HeadChoice } from './headChoices';

/** A picture or a frame to choose. */
@RegisterClass('ModifyAvatarItem')
export class ModifyAvatarItem extends BaseItem<HeadChoice> {
  @field avatar!: GameSprite;
  @field frame!: GameSprite;
  @field img_gou!: Node;
  @field img_use!: Node;
  @field lock!: Node;
  @field redNode!: Node;

  override onRefresh(): void {
    const { kind, picture, isChosen = false, isOwned, isUsed, canActivate = false } = this.data;
    const isFrame = kind === EntityType.HeadFrame;
    this.avatar.node.active = !isFrame;
    this.frame.node.active = isFrame;
    if (isFrame) this.frame.source = ResPath.iconPath(picture);
    else this.avatar.source = avatarPath(picture);
    const { node } = isFrame ? this.frame : this.avatar;
    NodeUtil.setGrey(node, !isOwned && !canActivate);
    NodeUtil.setMaterialSwitch(node, canActivate);
    this.img_gou.active = isChosen;
    this.img_use.active = isUsed;
    this.lock.active = !isOwned;
    this.redNode.active = canActivate;
  }
}
