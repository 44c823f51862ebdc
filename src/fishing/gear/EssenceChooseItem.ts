import { RegisterClass } from '../../core/base/RegisterClass';
import { Dictionary } from '../../core/collections/Dictionary';
import { ViewLayerType } from '../../core/enums/ViewLayerType';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import { attrRows } from '../../equip/attrRows';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Fish } from '../../net/records/Fish';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import { UIMgr } from '../../ui/view/UIMgr';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { EssenceGearTable } from '../fishingTables';
import { attrsOf } from './jarRules';

export interface JarChoice {
  spirit: Fish;
  /** Of the jar that it is for. */
  level: number;
  choose(): void;
}

/** A spirit for a jar, or the one that comes out. */
@RegisterClass('EssenceChooseItem')
export class EssenceChooseItem extends BaseItem<JarChoice> {
  @field icon!: ItemIcon;
  @field iconBtn!: ScaleButton;
  @field nameLabel!: Label;
  @field attrs!: LayoutListView<HeroAttrItemComponent>;
  @field button!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, () => this.data.choose());
    this.listen(this.iconBtn, TouchEventType.Click, this.showDetails);
  }

  override onRefresh(): void {
    const { spirit } = this.data;
    const { code, uuid, attrs } = spirit;
    const thing = EntityFactory.Ins.create({ kind: EntityType.Fish, code, uuid, originData: spirit });
    this.icon.loader = thing;
    this.nameLabel.string = thing?.name ?? '';
    this.attrs.items = attrRows(attrsOf(attrs)).map(row => ({ ...row, toFixed: 2 }));
  }

  /** With what the jar adds. */
  private showDetails(): void {
    const { spirit, level } = this.data;
    const { jarLevelBonus = 0 } = EssenceGearTable.get(level) ?? {};
    const addAttr = new Dictionary<number, number>();
    if (jarLevelBonus)
      for (const [id, value] of attrsOf(spirit.attrs)) addAttr.add(id, (value * jarLevelBonus) / 10_000);
    const { x, y } = this.icon.node.toWorld();
    const { width, height } = this.icon.node;
    const { code, attrs } = spirit;
    UIMgr.Ins.open('SpiritDetailPopup', ViewLayerType.Window, {
      code,
      posInfo: { x, y, width, height },
      attrs,
      addAttr,
    });
  }
}
