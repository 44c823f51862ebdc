import { BattleResPath } from '../../battle/view/BattleResPath';
import { RegisterClass } from '../../core/base/RegisterClass';
import { field } from '../../engine/fields';
import { BaseItem } from '../../ui/list/BaseItem';
import type { GameSprite } from '../../ui/widgets/GameSprite';
import { MatchResult } from './QualifyingEnum';

const signs = { [MatchResult.None]: 'open', [MatchResult.Succ]: 'won', [MatchResult.Fail]: 'lost' };

/** A game of a promotion. */
@RegisterClass('QualifyingResultDot')
export class QualifyingResultDot extends BaseItem<{ state: MatchResult }> {
  @field sign!: GameSprite;

  override onRefresh(): void {
    this.sign.source = BattleResPath.ui(`fight_sign_${signs[this.data.state]}`);
  }
}
