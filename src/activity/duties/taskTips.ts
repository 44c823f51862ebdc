import { TaskModule } from '../../bag/task/TaskModule';
import { TaskPopType } from '../../bag/task/TaskPopInfo';
import { listOf, readJson } from '../../core/base/readJson';
import { FunctionOpenMgr } from '../../core/open/FunctionOpenMgr';
import { ConfigTable } from '../../core/tables/ConfigTable';
import { FeatureId } from '../../data/FeatureId';
import { ActModule } from '../ActModule';
import { ActRegistry } from '../ActRegistry';
import type { ActTask } from '../task/ActTask';

/** Configured task. Only the first goal counts. */
type ActTaskRow = readonly [code: number, goals: readonly number[], rewards: unknown, kind: number, desc: string];

export interface ActTaskData {
  tasks?: readonly ActTask[];
}

/** JSON in `ConfigTable`: the kinds of tasks whose progress the player is told of. */
const TIP_KINDS = 'actTaskTipKinds';
/** Milliseconds between a finished task and the one that follows it. */
const NEXT_TASK = 1000;

/** Tells the player what has changed since `old`. The first data after a login is no progress. */
export function showTaskProgress(id: number, old: ActTaskData | undefined): void {
  const [rounds = 1, rows = []] = ActModule.Ins.getInfo<[number?, ActTaskRow[]?]>(id)?.config ?? [];
  if (!old || !FunctionOpenMgr.Ins.checkOpen(FeatureId.Activity, false).allow) return;
  const before = progressOf(old);
  const now = progressOf(ActModule.Ins.getData(id));
  const told = readJson<number[]>(ConfigTable.get(TIP_KINDS)?.param, TIP_KINDS) ?? [];
  const isChanged = ([code, , , kind]: ActTaskRow) =>
    told.includes(kind) && now.has(code) && now.get(code) !== (before.get(code) ?? 0);
  const kinds = new Set(rows.filter(isChanged).map(([, , , kind]) => kind));

  // tasks of one kind go on counting from round to round, and the player sees the present round only
  const isOneKind = new Set(rows.map(([, , , kind]) => kind)).size === 1;
  const roundGoal = isOneKind ? rows[rows.length / rounds - 1]?.[1][0] : undefined;
  const title = ActRegistry.Ins.getEntryText(id, 'des_title') || '---';
  let delay = 0;
  for (const [code, [goal = 0], , kind, descStr] of rows) {
    const progress = now.get(code);
    if (progress === undefined || !kinds.has(kind) || (before.get(code) ?? 0) >= goal) continue;
    const round = roundGoal ?? goal;
    const inRound = (value: number) => value % round || round;
    const isPassed = progress > goal;
    const curValue = inRound(isPassed ? goal : progress);
    TaskModule.Ins.showPop({
      popType: TaskPopType.Activity,
      code: id,
      jumpTarget: id,
      title,
      descStr,
      curValue,
      maxValue: inRound(goal),
      delay: isPassed ? 0 : delay,
    });
    if (isPassed) delay = NEXT_TASK;
    else kinds.delete(kind);
  }
}

const progressOf = (data: ActTaskData | undefined) =>
  new Map(listOf<ActTask>(data?.tasks).map(({ code, key }) => [code, key]));
