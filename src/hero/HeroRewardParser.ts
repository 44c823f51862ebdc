import { RegisterClass } from '../core/base/RegisterClass';
import { Logger } from '../core/log/Logger';
import { EntityType } from '../data/EntityType';
import { EntityHolder } from '../net/entity/EntityHolder';
import { EntityValue } from '../net/entity/EntityValue';
import { RewardDecorator } from '../net/entity/RewardParser';
import type { Hero } from '../net/records/Hero';
import { HeroModule } from './HeroModule';
import { HeroTable } from './HeroTable';

@RewardDecorator(EntityType.Hero)
@RegisterClass('HeroRewardParser')
export class HeroRewardParser extends EntityHolder<Hero, string> {
  /** The server may be newer than our tables. */
  override parseReward(hero: Hero): EntityValue | undefined {
    if (!HeroTable.get(hero.code)) {
      Logger.error(`The unknown hero ${hero.code} was gained`);
      return undefined;
    }
    this.rewardEntry = hero;
    return (this.entity = new EntityValue(EntityType.Hero, hero.code, 1));
  }

  /** Heroes are paid by their uuids. */
  override parseCost(uuid: string): EntityValue | undefined {
    this.costEntry = uuid;
    const hero = HeroModule.Ins.getHero(uuid);
    return (this.entity = hero && new EntityValue(EntityType.Hero, hero.code, 1));
  }

  override applyAll(): void {
    HeroModule.Ins.addHero(this.rewardEntry);
  }

  override applyCost(): void {
    if (this.costEntry) HeroModule.Ins.removeHero(this.costEntry);
  }
}
