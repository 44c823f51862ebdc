import { RegisterClass } from '../../core/base/RegisterClass';
import { EntityType } from '../../data/EntityType';
import { HeroJobInfo } from '../../data/HeroClass';
import { QualityBadge, QualityFlare } from '../../data/Quality';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { sampleArgs } from '../../ui/view/samples';
import { GameSprite } from '../../ui/widgets/GameSprite';
import type { HeroEntity } from '../HeroEntity';
import { HeroModelTable } from '../HeroModelTable';
import { HeroTable } from '../HeroTable';
import { HeroSkinTable } from '../skin/HeroSkinTable';
import { ObtainWindow } from './ObtainWindow';

/** Presents a hero in the skin that the player has got for it. */
@RegisterClass('HeroSkinObtainPopup')
export class HeroSkinObtainPopup extends ObtainWindow<{ heroCode: number; skinCode: number }> {
  private readonly titleBg = this.c('titleBg', GameSprite);
  private readonly badge = this.c('badge', GameSprite);
  private readonly classIcon = this.c('classIcon', GameSprite);

  override onOpen(): void {
    const { heroCode, skinCode } = this.args;
    const hero = HeroTable.get(heroCode);
    const look = HeroModelTable.get(skinCode);
    if (!hero || !look) {
      this.showNobody();
      return;
    }
    const tier = this.tierOf(look.grade);
    this.badge.source = QualityBadge[tier]!;
    this.titleBg.source = QualityFlare[tier]!;
    this.classIcon.source = HeroJobInfo[hero.heroClass]?.icon ?? '';
    const entity = EntityFactory.Ins.createByType(EntityType.Hero, heroCode) as HeroEntity;
    entity.displayModel = skinCode;
    this.model.model = entity.spine;
    const attrs = HeroSkinTable.get(skinCode)?.attrs ?? [];
    this.celebrate({
      tier,
      name: look.name,
      attrs: attrs.map(([kind, value]) => ({ kind, value, valuePrefix: '+' })),
    });
  }
}

sampleArgs(HeroSkinObtainPopup, () => ({ heroCode: 41000409, skinCode: 210409 }));
