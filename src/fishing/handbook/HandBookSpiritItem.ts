import { RegisterClass } from '../../core/base/RegisterClass';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { UIMgr } from '../../ui/view/UIMgr';
import type { GameLabel } from '../../ui/widgets/GameLabel';
import { NodeUtil } from '../../ui/widgets/NodeUtil';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { FishingModule } from '../FishingModule';
import { SpiritTable } from '../fishingTables';

/** A spirit in a set of the handbook. Nobody knows what it looks like before it was caught. */
@RegisterClass('HandBookSpiritItem')
export class HandBookSpiritItem extends BaseItem<{ island: number; set: number; spirit: number }> {
  @field icon!: ItemIcon;
  @field button!: ScaleButton;
  @field nameLabel!: GameLabel;
  @field unknown!: GameLabel;
  @field newMark!: Node;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, this.showDetails);
  }

  override onRefresh(): void {
    const { island, set, spirit } = this.data;
    const { handbook } = FishingModule.Ins;
    const isCaught = handbook.isCaught(spirit);
    const { name = '', quality = 0 } = SpiritTable.get(spirit) ?? {};
    this.icon.loader = EntityFactory.Ins.createByType(EntityType.Fish, spirit);
    this.icon.icon!.node.active = isCaught;
    NodeUtil.setGrey(this.icon.node, !isCaught);
    this.unknown.node.active = !isCaught;
    this.unknown.node.color = Color.fromHex(EntityConfigUtil.qualityColor(quality));
    this.nameLabel.string = isCaught ? name : '???';
    this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityInk(quality));
    this.newMark.active = handbook.isIslandUnlocked(island) && handbook.isSpiritNew(island, set, spirit);
  }

  private showDetails(): void {
    const { island, set, spirit } = this.data;
    const { handbook } = FishingModule.Ins;
    const entry = handbook.entryOf(spirit);
    if (!entry || !handbook.isCaught(spirit)) {
      toast.show('尚未解锁');
      return;
    }
    const { x, y } = this.icon.node.toWorld();
    const { width, height } = this.icon.node;
    UIMgr.Ins.open('SpiritDetailPopup', ViewLayerType.Window, {
      code: spirit,
      posInfo: { x, y, width, height },
      bestAge: entry.maxSize,
      attrs: entry.attrs,
    });
    handbook.markSpiritSeen(island, set, spirit);
  }
}
