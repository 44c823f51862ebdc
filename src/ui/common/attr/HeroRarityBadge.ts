import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { QualityBadge } from '../../../data/Quality';
import { field } from '../../../engine/fields';
import type { GameSprite } from '../../widgets/GameSprite';

/** How rare a hero is. Only the upper three grades have a picture; for the others it stays as it is. */
@RegisterClass('HeroRarityBadge')
export class HeroRarityBadge extends BaseComponent {
  @field badge!: GameSprite;

  set rarity(rarity: number) {
    const picture = QualityBadge[rarity];
    if (picture) this.badge.source = picture;
  }
}
