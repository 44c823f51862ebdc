import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { EntityType } from '../../../data/EntityType';
import { field } from '../../../engine/fields';
import type { HeroBrief } from '../../../net/records/Team';
import { SummonerRankRules } from '../../../player/summoner/SummonerRankRules';
import type { ItemGrid } from '../../../ui/common/item/ItemGrid';
import { ModelActionName } from '../../../ui/common/model/SpineModelComponent';
import type { GameLabel } from '../../../ui/widgets/GameLabel';
import type { SpinePlayer } from '../../../ui/widgets/SpinePlayer';
import { QualifyingTierModel } from '../QualifyingTierModel';
import type { QualifyingTierBadge } from '../tier/QualifyingTierBadge';

interface Side {
  name: string;
  level: number;
  /** Of the summoner. */
  model: string;
  heroes: readonly Pick<HeroBrief, 'code' | 'level'>[];
}

/** One of the two who are about to fight: their figure, their tier and their heroes. */
@RegisterClass('MatchSide')
export class MatchSide extends BaseComponent {
  @field figure!: SpinePlayer;
  @field badge!: QualifyingTierBadge;
  @field nameTxt!: GameLabel;
  @field tierTxt!: GameLabel;
  @field heroes!: ItemGrid;

  set data({ name, level, model, heroes }: Side) {
    this.badge.level = level;
    this.nameTxt.string = name;
    this.tierTxt.string = QualifyingTierModel.getTierName(level);
    this.figure.spineQuality = SummonerRankRules.summonerModelQuality();
    this.figure.source = model;
    this.figure.play(ModelActionName.DJ, true);
    this.heroes.things = heroes.map(hero => ({ kind: EntityType.Hero, code: hero.code, originData: hero }));
  }
}
