import { RegisterClass } from '../../../core/base/RegisterClass';
import { HeroJobInfo } from '../../../data/HeroClass';
import { field } from '../../../engine/fields';
import { shownClassOf } from '../../../hero/model/heroClass';
import type { Hero } from '../../../net/records/Hero';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import { TeamPosItem } from '../board/TeamPosItem';

/** A hero to choose for a fight, with its class. It may be anybody's, or only lent for this fight. */
@RegisterClass('HeroPickItem')
export class HeroPickItem extends TeamPosItem {
  @field classIcon!: GameSprite;

  override onRefresh(): void {
    super.onRefresh();
    this.classIcon.source = HeroJobInfo[shownClassOf(this.data.hero.originData as Hero)]?.icon ?? '';
  }
}
