import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { field } from '../../engine/fields';
import { BoundHandler } from '../../engine/input/BoundHandler';
import { HeroTable } from '../../hero/HeroTable';
import { GmProxy } from '../GmProxy';

/** For a button of its own: all heroes of so many stars, also those that players can't have. */
@RegisterClass('GMHeroGrantComponent')
export class GMHeroGrantComponent extends BaseComponent {
  /** Nobody reads it; prefabs may have it. */
  @field handler = new BoundHandler();

  grantHeroes([star]: readonly string[]): void {
    const heroes = HeroTable.store.getValues().toArray();
    const chosen = heroes.filter(({ initStar }) => initStar === Number(star));
    GmProxy.Ins.sendAddRewards({ rewards: JSON.stringify(chosen.map(({ code }) => [EntityType.Hero, code, 1])) });
  }
}
