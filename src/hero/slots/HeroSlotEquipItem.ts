import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { QualityNameColor } from '../../data/Quality';
import { EquipPartTable } from '../../data/tables/equipTables';
import { Color } from '../../engine/Color';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { EquipRule } from '../../equip/EquipRule';
import { EntityConfigUtil } from '../../net/entity/EntityConfigUtil';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Equip } from '../../net/records/Equip';
import type { Hero } from '../../net/records/Hero';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';

export interface WornPiece {
  hero: Hero;
  equip: Equip;
}

/** A piece of equipment, and who wears it. */
@RegisterClass('HeroSlotEquipItem')
export class HeroSlotEquipItem extends BaseItem<WornPiece> {
  @field icon!: ItemIcon;
  @field heroIcon!: ItemIcon;
  @field nameLabel!: Label;
  @field partLabel!: Label;
  @field levelLabel!: Label;
  @field attrLabel!: Label;

  override onRefresh(): void {
    const { hero, equip } = this.data;
    const { code, uuid, level } = equip;
    const piece = EntityFactory.Ins.create({ kind: EntityType.Equip, code, uuid });
    this.icon.loader = piece;
    this.heroIcon.data = { kind: EntityType.Hero, code: hero.code, uuid: hero.uuid };
    this.nameLabel.string = piece?.name ?? '';
    this.nameLabel.node.color = Color.fromHex(QualityNameColor[piece?.quality ?? 0] ?? '#ffffff');
    this.partLabel.string = EquipPartTable.get(code)?.name ?? '';
    this.levelLabel.string = `${level}级`;
    const [attr] = EquipRule.getLevelRow(code, level)?.attrs ?? [];
    this.attrLabel.string = attr
      ? `${EntityConfigUtil.attrName(attr[0])} +${EntityConfigUtil.attrValue(attr[0], attr[1], 0)}`
      : '';
  }
}
