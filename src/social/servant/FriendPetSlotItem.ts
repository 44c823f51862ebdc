import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { FriendPetModule } from './FriendPetModule';
import { identityText } from './identityTag';
import { PetIdentity } from './PetIdentity';

export interface ServantSlot {
  index: number;
  /** Who serves here. */
  info?: PlayerBrief;
  selected: boolean;
  unlocked: boolean;
  /** The stage that has to be behind the player. */
  unlockStage: number;
}

/** A place for a servant. */
@RegisterClass('FriendPetSlotItem')
export class FriendPetSlotItem extends BaseItem<ServantSlot> {
  @field playerGroup!: Node;
  @field head!: HeadIconComponent;
  /** What takes the place of a head. */
  @field tipsImg!: GameSprite;
  @field identityImg!: Node;
  @field identityText!: GameLabel;
  @field arrowImg!: Node;
  @field unlockTxt!: GameLabel;
  @field redImg!: Node;

  override onLoad(): void {
    super.onLoad();
    this.head.interactive = false; // a tap chooses the place
  }

  override onRefresh(): void {
    const { info, selected, unlocked, unlockStage } = this.data;
    const isTaken = unlocked && info !== undefined;
    this.playerGroup.active = this.identityImg.active = isTaken;
    this.tipsImg.node.active = !isTaken;
    this.arrowImg.active = selected;
    this.unlockTxt.node.active = !unlocked;
    this.unlockTxt.string = `${unlockStage}关\n解锁`;
    this.redImg.active = unlocked && !isTaken && FriendPetModule.Ins.canCatch();
    if (isTaken) {
      const isMaster = FriendPetModule.Ins.isMaster(info.roleId);
      this.head.data = { base: info };
      this.identityText.string = identityText[isMaster ? PetIdentity.Master : PetIdentity.Pet];
    } else {
      this.tipsImg.source = ResPath.commonPath(unlocked ? 'btn_add' : 'lock');
    }
  }
}
