import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';

/** A member's head, or a free place. */
@RegisterClass('TeamUpHeadSlot')
export class TeamUpHeadSlot extends BaseItem<{ player?: PlayerBrief }> {
  @field head!: HeadIconComponent;

  override onRefresh(): void {
    const { player } = this.data;
    this.head.node.active = player !== undefined;
    if (player) this.head.data = { base: player };
  }
}
