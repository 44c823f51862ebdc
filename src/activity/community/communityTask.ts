import type { Thing } from '../../bag/item/ItemTable';
import type { TaskCondition } from '../../bag/task/TaskEnum';
import type { ActTask } from '../task/ActTask';

// What the player does in the host's community, and as a streamer of the game, is rewarded by an activity each.

export type CommunityTask = readonly [
  code: number,
  needs: readonly [count: number],
  rewards: readonly Thing[],
  kind: TaskCondition,
  desc: string,
];

export type CommunityConfig = readonly [reserved: unknown, tasks: readonly CommunityTask[]];

export type LiveTask = readonly [
  code: number,
  kind: number,
  needs: readonly [count: number],
  rewards: readonly Thing[],
  /** Server seconds; 0 has no bound. */
  window: readonly [from?: number, to?: number],
  reserved: unknown,
  reserved2: unknown,
  desc?: string,
];

export type LiveConfig = readonly [tasks: readonly LiveTask[]];

/** Of either. */
export interface HostTaskData {
  tasks?: readonly ActTask[];
}

/** Claims the reward of a task. */
export interface HostTaskClaim {
  code: number;
}
