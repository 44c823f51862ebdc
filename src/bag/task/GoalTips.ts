import { TaskKind, TaskTab } from './TaskEnum';
import { TaskModule } from './TaskModule';
import { type TaskPopInfo, TaskPopType } from './TaskPopInfo';
import { isReached, type TaskVo, targetOf } from './TaskVo';
import { type TaskRow, TaskTable } from './taskTables';

const tabs: { readonly [kind in TaskKind]?: TaskTab } = {
  [TaskKind.Achievement]: TaskTab.AchieveTab,
  [TaskKind.Daily]: TaskTab.DailyTab,
};

/** Tells the player when they reach what `TaskTable` names. */
export class GoalTips {
  /** Not reached yet, by kind and condition, in the order of the table. */
  private readonly goals = new Map<string, readonly TaskRow[]>();
  /** Tips that wait for the end of a battle, by its type. */
  private readonly held = new Map<number, readonly TaskPopInfo[]>();

  clear(): void {
    this.goals.clear();
    this.held.clear();
  }

  /** What is reached already is no news. */
  rebuild(tasksByKind: ReadonlyMap<TaskKind, ReadonlyMap<number, TaskVo>>): void {
    const achieved = new Map<number, number>();
    for (const { config, key } of tasksByKind.get(TaskKind.Achievement)?.values() ?? []) {
      achieved.set(config.condType, key);
    }
    this.goals.clear();
    for (const row of TaskTable.store.getValues()) {
      const count = tasksByKind.get(row.kind)?.get(row.code)?.key ?? achieved.get(row.condType);
      if (count !== undefined && isReached(row, count)) continue;
      const key = keyOf(row.kind, row.condType);
      this.goals.set(key, [...(this.goals.get(key) ?? []), row]);
    }
  }

  /** Each step forward reaches one goal at most, and each goal is told of once. */
  onProgress({ kind, code, key, config, claimed }: TaskVo): void {
    const [goal, ...others] = this.goals.get(keyOf(kind, config.condType)) ?? [];
    if (!goal || !isReached(goal, key)) return;
    this.goals.set(keyOf(kind, config.condType), others);
    if (claimed) return;
    const info = {
      title: kind === TaskKind.Achievement ? '成就任务' : config.name,
      descStr: goal.desc,
      popType: TaskPopType.Task,
      code,
      jumpTarget: tabs[kind] ?? TaskTab.WeeklyTab,
      curValue: key,
      maxValue: targetOf(goal),
    };
    const { battleType } = config;
    if (battleType) this.held.set(battleType, [...(this.held.get(battleType) ?? []), info]);
    else TaskModule.Ins.showPop(info);
  }

  onBattleEnding(battleType: number): void {
    const infos = this.held.get(battleType) ?? [];
    this.held.delete(battleType);
    for (const info of infos) TaskModule.Ins.showPop(info);
  }
}

const keyOf = (kind: TaskKind, condition: number) => `${kind} ${condition}`;
