import type { ActTask } from '../../../src/activity/task/ActTask';
import { EATYE } from '../../../src/data/EATYE';
import { countWith, type Deed, onDeed } from '../deeds';
import type { Player } from '../server/Player';
import { inPeriod, tellData } from './activity';
import { Taken } from './Taken';

interface Task {
  id: number;
  /** What it asks for. */
  deed: Deed;
  goal: number;
}

/** What the player has done: all activities count the same. */
class Doings {
  readonly counts = new Map<Deed, number>();
  /** Tasks that they were paid for. */
  readonly taken = new Taken();
}

class DoingsOfMonth extends Doings {}

/** Until the activities begin anew. */
const sinceBegin = (player: Player): Doings => inPeriod(player, Doings);
/** These two end with the month. */
const monthly: readonly number[] = [EATYE.Act13, EATYE.Act360];
const sinceMonth = (player: Player): Doings => player.thisMonth(DoingsOfMonth);

const doingsOf = (player: Player, id: number): Doings => (monthly.includes(id) ? sinceMonth : sinceBegin)(player);

/** By activity. */
const offered = new Map<number, readonly Task[]>();

/** For whoever offers an activity with tasks. The client hears of each step. */
export function countTasks(id: number, tasks: readonly Task[]): void {
  offered.set(id, tasks);
}

onDeed((player, deed, num) => {
  for (const { counts } of [sinceBegin(player), sinceMonth(player)])
    counts.set(deed, countWith(counts.get(deed) ?? 0, deed, num));
  for (const [id, tasks] of offered) if (tasks.some(task => task.deed === deed)) tellData(id, player);
});

export function tasksOf(player: Player, id: number): ActTask[] {
  const { counts, taken } = doingsOf(player, id);
  return offered.get(id)!.map(({ id: code, deed }) => {
    return { code, key: counts.get(deed) ?? 0, received: taken.times(id, code) > 0, taskType: deed };
  });
}

/** Whether the task is done, and its reward is the player's now. */
export function takeTask(player: Player, id: number, code: number): boolean {
  const task = offered.get(id)!.find(task => task.id === code);
  const { counts, taken } = doingsOf(player, id);
  if (!task || (counts.get(task.deed) ?? 0) < task.goal) return false;
  return taken.takeUpTo(1, id, code);
}

/** For testers. */
export function finishTask(player: Player, id: number, code: number): boolean {
  const task = offered.get(id)?.find(task => task.id === code);
  if (!task) return false;
  const { counts } = doingsOf(player, id);
  counts.set(task.deed, Math.max(counts.get(task.deed) ?? 0, task.goal));
  tellData(id, player);
  return true;
}
