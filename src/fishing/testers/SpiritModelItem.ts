import { RegisterClass } from '../../core/base/RegisterClass';
import { ResPath } from '../../core/res/ResPath';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { SpiritRow } from '../fishingTables';
import type { SpiritSpineComponent } from '../SpiritSpineComponent';

@RegisterClass('SpiritModelItem')
export class SpiritModelItem extends BaseItem<SpiritRow> {
  @field model!: SpiritSpineComponent;
  @field icon!: GameSprite;
  @field nameLabel!: Label;

  override onRefresh(): void {
    const { code, name, icon, modelAlign } = this.data;
    this.nameLabel.string = name;
    this.icon.source = ResPath.iconPath(icon);
    const { node } = this.model;
    node.x = modelAlign ? 0 : (node.width * node.scaleY) / 2;
    this.model.data = code;
  }
}
