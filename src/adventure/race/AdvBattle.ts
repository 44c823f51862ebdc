import { BattleSceneMgr } from '../../battle/view/BattleSceneMgr';
import { BattleType } from '../../data/BattleType';
import { AdvProxy } from './AdvProxy';

/** The contest's battles. The first one is asked for, and the server sends the next after each report. */
export class AdvBattle {
  get isRunning(): boolean {
    return BattleSceneMgr.Ins.isBattleRunning(BattleType.AdvRace);
  }

  start(): void {}

  stop(): void {}

  /** Unless one runs already. */
  begin(): void {
    if (!this.isRunning) AdvProxy.Ins.fight();
  }

  end(): void {}

  /** The running battle is no longer what the player would fight now. */
  drop(): void {}
}
