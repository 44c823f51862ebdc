import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { EntityHolder } from '../../net/entity/EntityHolder';
import { EntityValue } from '../../net/entity/EntityValue';
import { RewardDecorator } from '../../net/entity/RewardParser';
import type { Vehicle } from '../../net/records/Vehicle';
import { CelestialBookModule } from './CelestialBookModule';

/** Nobody pays with celestial books. */
@RewardDecorator(EntityType.CelestialBook)
@RegisterClass('CelestialBookReward')
export class CelestialBookReward extends EntityHolder<Vehicle> {
  override parseReward(book: Vehicle): EntityValue | undefined {
    if (!book.code) return undefined;
    this.rewardEntry = book;
    return (this.entity = new EntityValue(EntityType.CelestialBook, book.code, 1));
  }

  override applyAll(): void {
    if (this.rewardEntry) CelestialBookModule.Ins.addBook(this.rewardEntry);
  }
}
