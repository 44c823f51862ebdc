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
  protected override gained({ code }: Vehicle): EntityValue | undefined {
    return code ? new EntityValue(EntityType.CelestialBook, code, 1) : undefined;
  }

  protected override add(book: Vehicle): void {
    CelestialBookModule.Ins.addBook(book);
  }
}
