import type { BattleType } from '../data/BattleType';
import type { FieldMode } from './BattleViewEnum';

/** What a battle's scene shows besides the two sides. */
export class BattleSceneInfo {
  round = 0;
  maxRound = 0;
  battleType?: BattleType;
  fieldMode?: FieldMode;
  uuid = '';
  title = '';
  subtitle = '';
  /** The name of a picture. */
  background = '';

  set(other: Readonly<BattleSceneInfo>): void {
    Object.assign(this, other);
  }

  reset(): void {
    this.set(new BattleSceneInfo());
  }
}
