import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import { Side } from '../../../ui/clips/Side';
import type { BattleSideInfo } from '../../BattleSideInfo';
import { BattleSceneComponent } from '../scene/BattleSceneComponent';
import type { BattlePowerLabel } from './BattlePowerLabel';

/** Both sides at the top of the screen. */
@RegisterClass('PowerLabelPair')
export class PowerLabelPair extends BattleSceneComponent {
  @field left?: BattlePowerLabel;
  @field right?: BattlePowerLabel;

  override onSideInfo(sides: readonly BattleSideInfo[]): void {
    for (const side of sides) (side.posType === Side.Left ? this.left : this.right)?.setData(side);
  }
}
