import { BaseComponent } from '../../../core/base/BaseComponent';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { field } from '../../../engine/fields';
import type { BattleStage } from '../stage/BattleStage';
import type { ActionPlayerComponent } from './ActionPlayerComponent';

/** Shows a battle from its beginning to its end. */
@RegisterClass('BattlePlayerComponent')
export class BattlePlayerComponent extends BaseComponent {
  @field actionPlayer?: ActionPlayerComponent;
  @field stage?: BattleStage;
  isRunning = false;
  battleUuid = '';

  play(uuid: string): void {
    this.battleUuid = uuid;
  }

  setSpeed(_speed: number): void {}
  /** Of those that a battle sets itself. */
  setSpeedMultiplier(_multiplier: number): void {}
  setFocus(_focused: boolean): void {}
  skip(): void {}
  reset(): void {}
  clear(): void {}
}
