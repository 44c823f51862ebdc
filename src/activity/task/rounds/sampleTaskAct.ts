import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import type { TaskData } from './roundTasks';
import { sampleTasks } from './sampleTasks';

/** For `sampleArgs`: one round or task is claimed, the next task is done, and the others have begun. */
export function sampleTaskAct(id: number): ActArgs {
  const [rounds, rows] = sampleTasks[id]!;
  const claimed = rounds > 1 ? rows.length / rounds : 1;
  const [, [reached = 0], , doing] = rows[claimed]!;
  const tasks = rows.map(([code, , , kind], i) => ({ code, key: kind === doing ? reached : 8, received: i < claimed }));
  return sampleAct(id, sampleTasks[id], { tasks } satisfies TaskData);
}
