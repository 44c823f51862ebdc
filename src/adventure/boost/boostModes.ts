import { BattleType } from '../../data/BattleType';
import { RiskModule } from '../RiskModule';
import type { Turret } from '../RiskMsg';
import { RiskProxy } from '../RiskProxy';

/** A mode in whose endless battle boosts help the player's figure. */
export interface BoostMode {
  /** The last one, which may be over. */
  turret(): Turret | undefined;
  /** Starts one, by its code in `TurretTable`. */
  use(code: number): void;
  /** In place of how often the figure strikes. */
  damageNote?: string;
}

/** Each mode adds its own, and announces `HangupChanged` of `RiskModule` when `turret` has changed. */
export const boostModes: Partial<Record<BattleType, BoostMode>> = {
  [BattleType.Risk]: {
    turret: () => RiskModule.Ins.stageInfo?.activeTurret,
    use(code) {
      const request = { code, num: 1 };
      RiskProxy.Ins.useItem(request, [request]);
    },
  },
};
