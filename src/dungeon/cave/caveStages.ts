import { RiskModule } from '../../adventure/RiskModule';
import { type DemonCaveRow, type DemonCaveStageRow, DemonCaveStageTable } from './caveTables';
import { DemonCaveModule } from './DemonCaveModule';

export interface CaveStageData {
  stage: DemonCaveStageRow;
  cave: DemonCaveRow;
  isPassed: boolean;
  /** Why it can't be entered yet; empty when it can. */
  refusal: string;
  /** The one to fight next, or the last one when all are passed. */
  isMarked: boolean;
}

/** Each opens after the one before it, and when the player is far enough in the adventure. */
export function stagesOf(cave: DemonCaveRow): CaveStageData[] {
  const ids = cave.stageL.toArray();
  return ids.flatMap((id, i) => {
    const stage = DemonCaveStageTable.get(id);
    if (!stage) return [];
    const isPassed = DemonCaveModule.Ins.isPassed(id);
    const refusal = isPassed ? '' : refusalOf(stage, ids[i - 1]);
    return [{ stage, cave, isPassed, refusal, isMarked: isPassed ? i === ids.length - 1 : !refusal }];
  });
}

function refusalOf({ needStage }: DemonCaveStageRow, before: number | undefined): string {
  if (needStage >= (RiskModule.Ins.stageInfo?.stage ?? 0)) return `通过挂机${needStage}关开启`;
  return before && !DemonCaveModule.Ins.isPassed(before) ? '请先通过上一关' : '';
}
