import { RegisterClass } from '../../../core/base/RegisterClass';
import { TouchEventType } from '../../../core/events/TouchEventType';
import { EntityType } from '../../../data/EntityType';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import { EntityFactory } from '../../../net/entity/EntityFactory';
import type { ColorBtn } from '../../../ui/common/button/ColorBtn';
import type { ItemIcon } from '../../../ui/common/item/ItemIcon';
import { BaseItem } from '../../../ui/list/BaseItem';
import { MOUTHFUL } from './feeding';

interface Food {
  code: number;
  eat(): void;
}

/** A dish of the feast. */
@RegisterClass('FoodItem')
export class FoodItem extends BaseItem<Food> {
  @field icon!: ItemIcon;
  @field lb_num!: Label;
  @field btn_eat!: ColorBtn;

  override onEnable(): void {
    super.onEnable();
    this.listen(this.btn_eat, TouchEventType.Click, () => this.data.eat());
  }

  override onRefresh(): void {
    const { code } = this.data;
    const owned = EntityFactory.Ins.createByType(EntityType.Item, code)?.hasNum ?? 0;
    this.icon.data = { kind: EntityType.Item, code };
    this.lb_num.string = `拥有：${owned}`;
    this.btn_eat.string = `吃${Math.min(Math.max(owned, 1), MOUTHFUL)}个`;
  }
}
