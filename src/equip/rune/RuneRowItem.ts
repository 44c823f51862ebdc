import { attrLines } from '../../bag/convert/attrLines';
import { EntityType } from '../../data/EntityType';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import type { RichText } from '../../engine/components/RichText';
import { field } from '../../engine/fields';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import type { Rune } from '../../net/records/Rune';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import { attrsOfRune } from './attrsOfRune';

/** Base of the rows about a rune: what it is called, how it looks and what it gives. */
export abstract class RuneRowItem<Data extends object> extends BaseItem<Data> {
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  @field attrs!: RichText;

  /** One that somebody has, or any that there is. */
  protected showRune(rune: Rune | Pick<Rune, 'code'>): void {
    const originData = 'uuid' in rune ? rune : undefined;
    this.icon.data = { kind: EntityType.Rune, code: rune.code, originData };
    const { name = '', quality = 0 } = this.icon.loader ?? {};
    this.nameLabel.string = name;
    this.nameLabel.node.color = Color.fromHex(EntityConfigUtil.qualityInk(quality));
    this.attrs.string = attrLines(attrsOfRune(rune)).join('<br/>');
  }
}
