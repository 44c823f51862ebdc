import { RegisterClass } from '../../../core/base/RegisterClass';
import type { Label } from '../../../engine/components/Label';
import { field } from '../../../engine/fields';
import type { GameSprite } from '../../../ui/widgets/GameSprite';
import type { BattleSceneInfo } from '../../BattleSceneInfo';
import { SpeedFactor } from '../../BattleViewEnum';
import { BattleResPath } from '../BattleResPath';
import { BattleSceneComponent } from '../scene/BattleSceneComponent';

/** The round, and whether the battle runs faster than usual. */
@RegisterClass('RoundCounter')
export class RoundCounter extends BattleSceneComponent {
  @field label?: Label;
  @field speedIcon?: GameSprite;

  override onSceneInfo({ round, maxRound }: BattleSceneInfo): void {
    if (this.label) this.label.string = `回合${round}${maxRound > 0 ? `/${maxRound}` : ''}`;
  }

  override setSpeed(speed: number): void {
    super.setSpeed(speed);
    const picture = speed / SpeedFactor <= 1 ? 'fight_sign_normal' : 'fight_sign_fast';
    if (this.speedIcon) this.speedIcon.source = BattleResPath.ui(picture);
  }
}
