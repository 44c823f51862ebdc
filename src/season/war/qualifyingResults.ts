import { resultScores } from '../../battle/view/result/resultScores';
import { readJson } from '../../core/base/readJson';
import { BattleType } from '../../data/BattleType';
import { QualifyingModule } from './QualifyingModule';
import { QualifyingTierModel } from './QualifyingTierModel';

/** From a report's score: the tier level at which that side stood. */
export const tierLevelIn = (score: string): number =>
  readJson<{ tierLv?: number }>(score, 'A tier in a battle report')?.tierLv ?? 0;

/** The tiers at which the two have met. */
resultScores.set(BattleType.Qualifying, ({ uuid }) => {
  const record = QualifyingModule.Ins.info?.records?.find(({ battleUuid }) => battleUuid === uuid);
  const scores = record ? [record.attackerScore, record.defenderScore] : [];
  return scores.map(score => ({ caption: '', value: QualifyingTierModel.getTierName(tierLevelIn(score)) }));
});
