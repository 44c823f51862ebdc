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
  protected override gained({ code }: Hero): EntityValue | undefined {
    if (HeroTable.get(code)) return new EntityValue(EntityType.Hero, code, 1);
    Logger.error(`The unknown hero ${code} was gained`);
    return undefined;
  }

  /** Heroes are paid by their uuids. */
  protected override paid(uuid: string): EntityValue | undefined {
    const hero = HeroModule.Ins.getHero(uuid);
    return hero && new EntityValue(EntityType.Hero, hero.code, 1);
  }

  protected override add(hero: Hero): void {
    HeroModule.Ins.addHero(hero);
  }

  protected override take(uuid: string): void {
    HeroModule.Ins.removeHero(uuid);
  }
}
