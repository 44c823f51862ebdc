import type { BattleRecord } from '../../battle/BattleRecord';
import { changeLine, resultScores } from '../../battle/view/result/resultScores';
import { BattleType } from '../../data/BattleType';
import { CrossDuelModule } from './CrossDuelModule';
import type { DuelArena } from './DuelArena';
import { DuelModule } from './DuelModule';

/** What the battle has changed, for the player and the rival. Of older battles nobody knows it any more. */
function changesBy({ uuid }: BattleRecord, { extInfo }: DuelArena) {
  if (extInfo?.battleUuid !== uuid) return [];
  return [changeLine('积分：', extInfo.grade), changeLine('积分：', extInfo.tGrade)];
}

resultScores.set(BattleType.Duel, record => changesBy(record, DuelModule.Ins));
resultScores.set(BattleType.CrossDuel, record => changesBy(record, CrossDuelModule.Ins));
