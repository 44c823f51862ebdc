import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import type { HeadIconComponent } from '../../../player/head/HeadIconComponent';
import { BaseItem } from '../../../ui/list/BaseItem';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import { HighPVPModule } from '../HighPVPModule';
import type { Seat } from './bracketSeats';

/** Who has got as far as this seat. A tap opens the player's card. */
@RegisterClass('HighPVPBracketSlotComp')
export class HighPVPBracketSlotComp extends BaseItem<Seat> {
  @field head!: HeadIconComponent;
  @field emptySeat!: Node;
  @field nameTxt!: GameLabel;

  override onRefresh(): void {
    const { roleId } = this.data;
    const base = roleId ? HighPVPModule.Ins.matches.schedulePlayer(roleId) : undefined;
    this.head.node.active = roleId !== 0;
    this.emptySeat.active = !roleId;
    this.nameTxt.string = roleId ? (base?.name ?? '') : '虚位以待';
    if (roleId) this.head.data = { roleId, base };
  }
}
