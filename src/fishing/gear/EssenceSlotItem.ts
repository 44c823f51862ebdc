import { RegisterClass } from '../../core/base/RegisterClass';
import { TouchEventType } from '../../core/events/TouchEventType';
import { EntityType } from '../../data/EntityType';
import type { Label } from '../../engine/components/Label';
import { field } from '../../engine/fields';
import type { Node } from '../../engine/Node';
import { attrRows } from '../../equip/attrRows';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Fish } from '../../net/records/Fish';
import type { HeroAttrItemComponent } from '../../ui/common/attr/HeroAttrItemComponent';
import type { ItemIcon } from '../../ui/common/item/ItemIcon';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import type { ScaleButton } from '../../ui/widgets/ScaleButton';
import { attrsOf, raisedInJar } from './jarRules';

export interface JarSlot {
  /** Of the jar. */
  level: number;
  /** The level at which the place opens. */
  opensAt: number;
  spirit?: Fish;
  tackleBonus: number;
  /** Missing where the player only looks. */
  choose?(): void;
}

/** A place for a spirit in a hero's jar. */
@RegisterClass('EssenceSlotItem')
export class EssenceSlotItem extends BaseItem<JarSlot> {
  @field button!: ScaleButton;
  @field icon!: ItemIcon;
  @field nameLabel!: Label;
  @field attrs!: LayoutListView<HeroAttrItemComponent>;
  @field changeSign!: Node;
  @field empty!: Node;
  @field lock!: Node;
  @field lockLabel!: Label;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, () => {
      if (this.isOpen) this.data.choose?.();
    });
  }

  private get isOpen(): boolean {
    return this.data.level >= this.data.opensAt;
  }

  override onRefresh(): void {
    const { level, opensAt, tackleBonus, choose } = this.data;
    const spirit = this.isOpen ? this.data.spirit : undefined;
    const thing = spirit && EntityFactory.Ins.create({ kind: EntityType.Fish, code: spirit.code, originData: spirit });
    this.icon.loader = thing;
    this.nameLabel.string = thing?.name ?? '';
    this.attrs.items = attrRows(raisedInJar(attrsOf(spirit?.attrs), level, tackleBonus)).map(row => ({
      ...row,
      toFixed: 2,
    }));
    this.changeSign.active = spirit !== undefined && choose !== undefined;
    this.empty.active = this.isOpen && !spirit && choose !== undefined;
    this.lock.active = !this.isOpen;
    this.lockLabel.string = `引魂罐达到${opensAt}级开启`;
  }
}
