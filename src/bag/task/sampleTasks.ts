import type { DataTable } from '../../core/tables/defineTable';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { TaskKind } from './TaskEnum';
import { TaskModule } from './TaskModule';
import { AchieveLevel, Task, TaskPoints } from './TaskMsg';
import { targetOf } from './TaskVo';
import { TaskGoalTable, type TaskRow, TaskTable } from './taskTables';

/** For previews: some tasks are claimed, some can be, and others are on their way. */
export function sampleTasks(): undefined {
  const { Daily, Week, Achievement } = TaskKind;
  for (const kind of [Daily, Week, Achievement]) {
    const table: DataTable<TaskRow> = kind === Achievement ? TaskTable : TaskGoalTable;
    const rows = [...table.store.getValues()].filter(row => row.kind === kind);
    const tasks = rows.map((row, i) => {
      const key = i < 3 ? targetOf(row) : Math.floor(targetOf(row) / 2);
      return ProtoCodec.create(Task, { code: row.code, key, claimed: i === 0 });
    });
    TaskModule.Ins.setTasks(tasks, kind);
  }
  const points = ProtoCodec.create(TaskPoints, { exp: 60, claimedBoxes: [20] });
  TaskModule.Ins.setPoints(Daily, points);
  TaskModule.Ins.setPoints(Week, points);
  TaskModule.Ins.updateLevel(ProtoCodec.create(AchieveLevel, { level: 2, exp: 10 }));
  return undefined;
}
