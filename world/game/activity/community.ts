/*
 * Offers two lists of tasks whose progress is reported from outside, by the community host, and
 * gives each task's reward once. Reports arrive through the first activity and are stored in
 * HostDeeds by kind of task; both activities then read the same counts, so one report can move
 * tasks in either list. dataOf turns counts and claims into what is shown, and take decides
 * whether a claim holds. The subscription requests at the end are answered with empty objects.
 */
import type {
  CommunityConfig,
  HostTaskClaim,
  HostTaskData,
  LiveConfig,
} from '../../../src/activity/community/communityTask';
import { sampleCommunity, sampleLive } from '../../../src/activity/community/sampleTasks';
import type { HostProgress } from '../../../src/activity/duties/communityTasks';
import { TaskCondition } from '../../../src/bag/task/TaskEnum';
import { EATYE } from '../../../src/data/EATYE';
import { SubscribeMsg } from '../../../src/platform/community/SubscribeMsg';
import { now, today } from '../../clock';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { give } from '../things';
import { offer } from './activity';
import { Taken } from './Taken';

/** What hosts have told of the player, by the tasks' kind. A little is done already, because a plain page tells nothing. */
class HostDeeds {
  readonly counts = new Map<number, number>([
    [TaskCondition.CommunityEnter, 2],
    [TaskCondition.CommunityTime, 1],
    [TaskCondition.CommunityLike, 6],
    [1201, 1], // streams
    [1202, 45], // minutes of them
  ]);
  /** The day that was counted last. */
  private lastDay = 0;

  get isTodayCounted(): boolean {
    return this.lastDay === today();
  }

  /**
   * Stores reported values in place of the old ones and does not add them up. Entering is accepted
   * once a day: after a report of 3 today, a second one of 4 is passed over, while other kinds in
   * the same report are still stored.
   */
  note(progress: HostProgress): void {
    for (const [kind, value] of progress) {
      if (kind === TaskCondition.CommunityEnter) {
        if (this.isTodayCounted) continue;
        this.lastDay = today();
      }
      this.counts.set(kind, value);
    }
  }
}

/**
 * The common shape of both lists, whose sample rows have kind and goal in different places.
 */
interface HostTask {
  id: number;
  kind: number;
  goal: number;
}

function dataOf(player: Player, act: EATYE, tasks: readonly HostTask[]): HostTaskData {
  const deeds = player.get(HostDeeds);
  const taken = player.get(Taken).in(act);
  // The time is given only for the entering task, once today's entry has been counted; otherwise
  // it is 0.
  return {
    tasks: tasks.map(({ id, kind }) => ({
      code: id,
      taskType: kind,
      key: deeds.counts.get(kind) ?? 0,
      received: taken.has(id),
      dt: kind === TaskCondition.CommunityEnter && deeds.isTodayCounted ? now() : 0,
    })),
  };
}

/** Whether the reward is the player's now. */
function take(player: Player, act: EATYE, { id, kind, goal }: HostTask): boolean {
  const taken = player.get(Taken).in(act);
  // A kind that was not reported counts as 0. Reaching the goal exactly is enough.
  if (taken.has(id) || (player.get(HostDeeds).counts.get(kind) ?? 0) < goal) return false;
  // Marks the task as taken, so the caller must hand over the reward when this returns true.
  taken.set(id, 1);
  return true;
}

const communityTasks = sampleCommunity.map(([id, [goal], , kind]): HostTask => ({ id, kind, goal }));
const liveTasks = sampleLive.map(([id, kind, [goal]]): HostTask => ({ id, kind, goal }));

offer<CommunityConfig, HostTaskData, Partial<HostTaskClaim> & { tasks?: HostProgress }>(EATYE.Act335, {
  config: [0, sampleCommunity],
  dataOf: player => dataOf(player, EATYE.Act335, communityTasks),
  act(player, { code, tasks }) {
    // A request with a report is treated as a report alone; a code sent along with it is not
    // claimed.
    if (tasks) {
      player.get(HostDeeds).note(tasks);
      return {};
    }
    // The list was mapped from sampleCommunity in order, so the same index finds the row with the
    // rewards. Filtering or sorting one of them would pay out the wrong reward.
    const place = communityTasks.findIndex(({ id }) => id === code);
    if (place < 0 || !take(player, EATYE.Act335, communityTasks[place]!)) return undefined;
    return { reward: give(player, sampleCommunity[place]![2]) };
  },
});

offer<LiveConfig, HostTaskData, HostTaskClaim>(EATYE.Act339, {
  config: [sampleLive],
  dataOf: player => dataOf(player, EATYE.Act339, liveTasks),
  act(player, { code }) {
    const place = liveTasks.findIndex(({ id }) => id === code);
    if (place < 0 || !take(player, EATYE.Act339, liveTasks[place]!)) return undefined;
    return { reward: give(player, sampleLive[place]![3]) };
  },
});

export const subscribe = answers(SubscribeMsg, { subscribe: () => ({}), subscribeCheck: () => ({}) });
