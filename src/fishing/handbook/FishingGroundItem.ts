import { RegisterClass } from '../../core/base/RegisterClass';
import type { RowOf } from '../../core/tables/defineTable';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import { FishingModule } from '../FishingModule';
import type { FishingIslandTable } from '../fishingTables';

/** An island on the map. */
@RegisterClass('FishingGroundItem')
export class FishingGroundItem extends BaseItem<RowOf<typeof FishingIslandTable>> {
  @field picture!: GameSprite;
  @field nameLabel!: GameLabel;
  /** What was caught there, or when it opens. */
  @field stateLabel!: GameLabel;
  @field lock!: Node;
  @field newMark!: Node;
  /** The player is here. */
  @field here!: Node;

  override onRefresh(): void {
    const { id, name, icon, unlockLevel } = this.data;
    const { info, handbook } = FishingModule.Ins;
    const isOpen = handbook.isIslandUnlocked(id);
    const { curValue, maxValue } = handbook.islandProgress(id);
    this.picture.source = icon;
    NodeUtil.setGrey(this.picture.node, !isOpen);
    this.nameLabel.string = name;
    this.stateLabel.string = isOpen ? `收集进度: ${curValue}/${maxValue}` : `魂师${unlockLevel}级后解锁`;
    this.lock.active = !isOpen;
    this.newMark.active = handbook.isIslandNew(id);
    this.here.active = id === info?.sceneId;
  }
}
