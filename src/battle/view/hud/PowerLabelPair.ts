import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { Node } from '../../../engine/Node';
import { Side } from '../../../ui/clips/Side';
import type { BattleSideInfo } from '../../BattleSideInfo';
import { BattleSceneComponent } from '../scene/BattleSceneComponent';
import type { BattlePowerLabel } from './BattlePowerLabel';

/** Both sides at the top of the screen. */
@RegisterClass('PowerLabelPair')
export class PowerLabelPair extends BattleSceneComponent {
  /** There only when there are sides. */
  @field content?: Node;
  @field left?: BattlePowerLabel;
  @field right?: BattlePowerLabel;

  override onSideInfo(sides: readonly BattleSideInfo[]): void {
    if (this.content) this.content.active = sides.length > 0;
    for (const side of sides) (side.posType === Side.Left ? this.left : this.right)?.setData(side);
  }
}
