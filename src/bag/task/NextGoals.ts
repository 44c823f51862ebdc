import { TaskKind } from './TaskEnum';
import { isReached, type TaskVo } from './TaskVo';
import { type TaskRow, TaskTable } from './taskTables';

/** What the player has not reached yet, so that they are told when they do. */
export class NextGoals {
  /** By kind and condition, in the order of the table. */
  private readonly rows = new Map<string, readonly TaskRow[]>();

  clear(): void {
    this.rows.clear();
  }

  rebuild(tasksByKind: ReadonlyMap<TaskKind, ReadonlyMap<number, TaskVo>>): void {
    const achieved = new Map<number, number>();
    for (const { config, key } of tasksByKind.get(TaskKind.Achievement)?.values() ?? []) {
      achieved.set(config.condType, key);
    }
    this.clear();
    for (const row of TaskTable.store.getValues()) {
      const count = tasksByKind.get(row.kind)?.get(row.code)?.key ?? achieved.get(row.condType);
      if (count !== undefined && isReached(row, count)) continue;
      const key = keyOf(row.kind, row.condType);
      this.rows.set(key, [...(this.rows.get(key) ?? []), row]);
    }
  }

  /** The next goal of the task's condition if the task has got there, and only once. */
  take({ kind, key, config }: TaskVo): TaskRow | undefined {
    const [next, ...others] = this.rows.get(keyOf(kind, config.condType)) ?? [];
    if (!next || !isReached(next, key)) return undefined;
    this.rows.set(keyOf(kind, config.condType), others);
    return next;
  }
}

const keyOf = (kind: TaskKind, condition: number) => `${kind} ${condition}`;
