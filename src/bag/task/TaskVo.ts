import { lowerIsBetterConds } from '../../data/GameConst';
import { TaskKind } from './TaskEnum';
import { TaskModule } from './TaskModule';
import { TaskModuleEventType } from './TaskModuleEventType';
import type { Task } from './TaskMsg';
import { TaskGoalTable, type TaskRow, TaskTable } from './taskTables';

/** A task of the player. The same object follows it through all of its changes, so rows on screen may hold it. */
export class TaskVo {
  code = 0;
  kind = TaskKind.Zero;
  /** How far it is. */
  key = 0;
  /** The reward was taken. */
  claimed = false;
  /** The server's order. */
  index = 0;

  get config(): TaskRow {
    return taskRow(this.kind, this.code)!;
  }

  /** How much is asked for. */
  get target(): number {
    return targetOf(this.config);
  }

  get isDone(): boolean {
    return isReached(this.config, this.key);
  }

  /** Done, and the reward still waits. */
  get isClaimable(): boolean {
    return this.isDone && !this.claimed;
  }

  update({ code, key, claimed, index }: Task, kind: TaskKind): void {
    Object.assign(this, { code, key, claimed, index, kind });
    TaskModule.Ins.emit(TaskModuleEventType.TaskUpdated, this);
  }
}

export const taskRow = (kind: TaskKind, code: number): TaskRow | undefined =>
  (kind === TaskKind.Achievement ? TaskTable : TaskGoalTable).get(code);

export const targetOf = ({ target }: TaskRow): number => target.get(0) ?? 0;

/** For some conditions less is better: a place in a ranking, say. */
export function isReached(row: TaskRow, count: number): boolean {
  const target = targetOf(row);
  return lowerIsBetterConds.includes(row.condType) ? count <= target : count >= target;
}
