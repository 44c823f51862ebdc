import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import type { HeadIconComponent } from '../../player/head/HeadIconComponent';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { TeamUpType } from './TeamUpEnum';

interface Place {
  /** Without one the place is free. */
  info?: PlayerBrief;
  teamType: TeamUpType;
}

/** A member's head with the name. A free place blinks, and leads to the hall. */
@RegisterClass('TeamUpPlaceItem')
export class TeamUpPlaceItem extends BaseItem<Place> {
  @field head!: HeadIconComponent;
  @field nameLb!: GameLabel;
  @field empty!: Node;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.empty, 'touch-end', () => {
      UIMgr.Ins.open('TeamUpHallView', ViewLayerType.Window, { teamType: this.data.teamType });
    });
  }

  override onRefresh(): void {
    const { info } = this.data;
    this.head.node.active = info !== undefined;
    this.empty.active = !info;
    this.nameLb.string = info?.name ?? '';
    if (info) this.head.data = { base: info };
  }
}
