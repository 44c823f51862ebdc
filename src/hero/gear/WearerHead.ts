import { BaseComponent } from '../../core/base/BaseComponent';
import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { field } from '../../engine/fields';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero } from '../../net/records/Hero';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import type { HeroEntity } from '../HeroEntity';
import { HeroModule } from '../HeroModule';

/** The head of the hero that wears a thing: `head.heroUuid = weapon.heroUuid`. It hides when nobody does. */
@RegisterClass('WearerHead')
export class WearerHead extends BaseComponent {
  @field frame!: GameSprite;
  @field icon!: GameSprite;

  set heroUuid(uuid: string) {
    this.hero = HeroModule.Ins.getHero(uuid);
  }

  /** Also one of somebody else. */
  set hero(hero: Hero | undefined) {
    this.node.active = hero !== undefined;
    if (!hero) return;
    const { code, uuid } = hero;
    const entity = EntityFactory.Ins.create({ kind: EntityType.Hero, code, uuid, originData: hero }) as HeroEntity;
    this.frame.source = entity.frameImage;
    this.icon.source = entity.icon;
  }
}
