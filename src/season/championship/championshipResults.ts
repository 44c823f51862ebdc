import { resultScores } from '../../battle/view/result/resultScores';
import { NumFormat } from '../../core/text/NumFormat';
import { BattleResult } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { HighPVPModule } from './HighPVPModule';

/** Of a battle of the championship that is watched again: what each side has done, the winner's first. */
resultScores.set(BattleType.MainStage, ({ uuid }) => {
  const watched = HighPVPModule.Ins.matches.watchingRecord();
  if (watched?.battleUuid !== uuid) return [];
  const { result, challengerHurt, beChallengerHurt } = watched;
  const damages = [challengerHurt, beChallengerHurt];
  if (result === BattleResult.Lose) damages.reverse();
  return ['胜方伤害：', '败方伤害：'].map((caption, i) => ({ caption, value: NumFormat.formatNum(damages[i]) }));
});
