import { BattleResPath } from '../../battle/view/BattleResPath';
import { BattleResult } from '../../data/BattleEnum';

const sign = (result: string) => BattleResPath.ui(`fight_sign_${result}`);

/** Pictures for both sides: the result is that of the first one. */
export function resultSigns(result: BattleResult): [string, string] {
  if (result === BattleResult.Win) return [sign('won'), sign('lost')];
  if (result === BattleResult.Lose) return [sign('lost'), sign('won')];
  return [sign('drawn'), sign('drawn')];
}
