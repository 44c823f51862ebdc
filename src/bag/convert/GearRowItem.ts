import type { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import type { RichText } from '../../engine/components/RichText';
import { field } from '../../engine/fields';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';

/** Base of what a `gearRow` shows: how a thing looks, what it is called and what it gives. */
export abstract class GearRowItem<Data extends object> extends BaseItem<Data> {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  @field attrs!: RichText;

  /** Without a uuid any that there is. */
  protected showGear(kind: EntityType, record: { code: number; uuid?: string }, lines: readonly string[]): void {
    const { code, uuid } = record;
    this.icon.data = { kind, code, uuid, originData: uuid ? record : undefined };
    const { name = '', quality = 0 } = this.icon.loader ?? {};
    this.nameLabel.string = name;
    this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityInk(quality));
    this.attrs.string = lines.join('<br/>');
  }
}
