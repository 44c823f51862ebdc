import type { BattleResult } from '../data/BattleEnum';
import type { BattleRes } from './BattleRes';

/** Who hears what happens in a battle that is computed here. It must not throw: the unit would act again. */
export interface BattleAgency {
  /** Before it is known who acts in which order. */
  onRoundStart(round: number): void;
  onRoundEnd(round: number): void;
  /** Once. */
  onBattleEnd(result: BattleResult): void;
  /** A `pending` one happens when the world hears that it has been shown. */
  onResult(result: BattleRes): void;
  /** What came of a result that has been shown, with what the world's `effectExtras` hold for its effect. */
  onTriggeredResult(result: BattleRes, extra?: unknown): void;
  /** Of the player's tap. */
  onCmdResult(result: BattleRes): void;
}
