import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';

interface ChatPartner {
  roleId: number;
  /** What is known of them already. */
  base: PlayerBrief | undefined;
  isChosen: boolean;
  onPick(): void;
}

/** Somebody with whom the player has talked. The head looks up who that is. */
@RegisterClass('ChatPartnerItem')
export class ChatPartnerItem extends BaseItem<ChatPartner> {
  @field head!: HeadIconComponent;
  @field mark!: Node;

  override onRefresh(): void {
    const { roleId, base, isChosen, onPick } = this.data;
    this.mark.active = isChosen;
    this.head.data = { roleId, base, clickHandler: onPick };
  }
}
