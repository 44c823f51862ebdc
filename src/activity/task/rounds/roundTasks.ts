import type { Thing } from '../../../bag/item/ItemTable';
import type { ActTask } from '../ActTask';
import { chainRows, roundRows, tasksOfRound } from '../taskRows';

export type TaskRow = readonly [
  id: number,
  /** Only the first one counts. */
  goals: readonly number[],
  rewards: readonly Thing[],
  /** Tasks of one kind count the same. */
  kind: number,
  title?: string,
];

export type Owned = readonly [kind: number, code: number];

export type TaskConfig = readonly [
  rounds: number,
  /** Of all rounds. Goals go on counting from round to round. */
  tasks: readonly TaskRow[],
  /** Shown with how much the player has, where there is only one round. */
  owned?: readonly Owned[],
  /** `ActTaskView`: after how many rounds the player hears of more. `ActRoundTaskPopup`: the prize that it tells about. */
  more?: number | readonly Owned[],
];

export interface TaskData {
  tasks?: readonly ActTask[];
}

export interface TaskClaim {
  /** Of the task. */
  code: number;
}

const taskOf = ([id, [goal = 0], rewards, chain, title]: TaskRow) => ({ id, goal, rewards, chain, title });

export const roundOf = ([rounds, tasks]: TaskConfig, data: TaskData) =>
  roundRows(rounds, tasks.map(taskOf), data.tasks);

export const chainsOf = ([, tasks]: TaskConfig, data: TaskData) => chainRows(tasks.map(taskOf), data.tasks);

/** What comes after the round that the player sees; nothing after the last one. */
export function nextRound(config: TaskConfig, data: TaskData) {
  const [rounds, tasks] = config;
  const next = tasksOfRound(rounds, tasks, roundOf(config, data).done + 1);
  return next.map(([, , rewards, , title]) => ({ title: title || '未配置标题', list: rewards }));
}
