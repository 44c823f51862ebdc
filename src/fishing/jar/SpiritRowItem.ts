import { TouchEventType } from '../../core/events/TouchEventType';
import { field } from '../../engine/fields';
import type { Fish } from '../../net/records/Fish';
import type { ColorBtn } from '../../ui/common/button/ColorBtn';
import { BaseItem } from '../../ui/list/BaseItem';
import type { LayoutListView } from '../../ui/list/LayoutListView';
import { EssenceGearModule } from '../gear/EssenceGearModule';
import type { EssenceInfoItem } from '../gear/EssenceInfoItem';
import type { PrefixNumLabel } from '../PrefixNumLabel';
import { spiritAttrRows } from '../spiritAttrRows';

/** A spirit with what it gives to heroes, and a button that sells it. */
export abstract class SpiritRowItem extends BaseItem<Fish> {
  @field info!: EssenceInfoItem;
  @field attrs!: LayoutListView<PrefixNumLabel>;
  @field button!: ColorBtn;
  protected readonly attrPrefix: string = '';

  override onEnable(): void {
    super.onEnable();
    this.listen(this.button, TouchEventType.Click, this.onButton);
  }

  override onRefresh(): void {
    this.info.fish = this.data;
    this.attrs.items = spiritAttrRows(this.data, this.attrPrefix);
    this.button.node.active = this.canSell;
  }

  /** What swims in a hero's jar has to come out first. */
  protected get canSell(): boolean {
    const { uuid } = this.data;
    return uuid !== '' && !EssenceGearModule.Ins.isWorn(uuid);
  }

  protected abstract onButton(): void;
}
