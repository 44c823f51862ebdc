import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { VirtualItemType } from '../../data/VirtualItemType';
import { EntityDecorator } from './EntityFactory';
import { EntityHolder } from './EntityHolder';
import { entityPort } from './entityPort';
import { entityRow } from './entityRow';
import type { IconClickType } from './IconClickType';
import { type IconPlace, ItemEntity } from './ItemEntity';
import { RewardDecorator } from './RewardParser';

/** Experience, by `VirtualItemType`. */
@EntityDecorator(EntityType.Exp)
@RegisterClass('ExpEntity')
export class ExpEntity extends ItemEntity {
  override get config() {
    return this.found(entityRow(this.kind, this.code));
  }

  override get stackable(): boolean {
    return true;
  }

  override get hasNum(): number {
    if (this.code === VirtualItemType.RoleExp) return entityPort.roleExp();
    return this.code === VirtualItemType.VipExp ? entityPort.vipExp() : 0;
  }

  /** There is no more to tell of it than the note does. */
  override showTip(_clickType?: IconClickType, place?: IconPlace): void {
    entityPort.showTip(this, place);
  }
}

/** The server itself credits all other experience. */
@RewardDecorator(EntityType.Exp)
@RegisterClass('ExpRewardParser')
export class ExpRewardParser extends EntityHolder {
  protected override add(): void {
    const { code, num } = this.entity!;
    if (code === VirtualItemType.RoleExp && num > 0) entityPort.gainRoleExp(num);
  }
}
