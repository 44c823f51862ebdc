import { RegisterClass } from '../../../core/base/RegisterClass';
import { HeroChoiceItem } from '../../../hero/choice/HeroChoiceItem';

/** A hero whose stars can be reset. */
@RegisterClass('ActStarBoardHeroItem')
export class ActStarBoardHeroItem extends HeroChoiceItem {}
