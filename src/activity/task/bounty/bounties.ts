import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';
import type { ActTask } from '../ActTask';
import { taskState } from '../taskRows';

export type BountyTask = readonly [
  id: number,
  /** Only the first one counts. */
  goals: readonly number[],
  rewards: readonly Thing[],
  reserved?: unknown,
  /** For the notes of progress. */
  title?: string,
];

export type BountyKind = readonly [
  /** Its place, from 1. */
  id: number,
  /** Of a round. They count together, and the lowest goal comes first. */
  tasks: readonly BountyTask[],
  icon?: readonly (readonly [kind: number, code: number])[],
];

export type BountyConfig<More = unknown> = readonly [
  kinds: readonly BountyKind[],
  more: More,
  /** How many there are, for each kind. */
  rounds: readonly number[],
];

export interface BountyData {
  /** Which kind the player has taken on; 0 is none yet. Absent: there are no bounties for them. */
  bountyId?: number;
  /** Of the present round. */
  tasks?: readonly ActTask[];
  /** Done. */
  round?: number;
  /** In all rounds. */
  accumulated?: number;
}

export interface BountyPick {
  /** Of the kind. */
  id: number;
}

export interface BountyClaim {
  /** Always 0: the server knows what is due. */
  code: number;
}

/** What the player sees of a bounty. */
export interface BountyState {
  /** How far they are with the next task, and how far they have to get. */
  key: number;
  goal: number;
  round: number;
  rounds?: number;
  accumulated: number;
  isDone: boolean;
  canClaim: boolean;
}

/** `place` is that of the kind. What the player hasn't taken on is seen from its beginning. */
export function bountyState(
  [kinds, , limits]: BountyConfig,
  { bountyId, tasks, round = 0, accumulated = 0 }: BountyData,
  place: number,
): BountyState {
  const rounds = listOf(limits)[place];
  const rows = kinds[place]?.[1] ?? [];
  const first = { key: 0, goal: rows[0]?.[1][0] ?? 0 };
  if (!bountyId) return { ...first, round: 0, rounds, accumulated: 0, isDone: false, canClaim: false };

  const counted = listOf(tasks).flatMap(task => {
    const row = rows.find(([id]) => id === task.code);
    return row ? [{ key: task.key, goal: row[1][0] ?? 0, status: taskState(row[1][0] ?? 0, task) }] : [];
  });
  const isDone = rounds !== undefined && round >= rounds;
  const open = counted.filter(({ status }) => status !== GoodsState.RECEIVED).sort((a, b) => a.goal - b.goal);
  const next = isDone ? counted[0] : open[0];
  const { key, goal } = next ?? (counted.length ? { key: 0, goal: 0 } : first);
  return { key, goal, round, rounds, accumulated, isDone, canClaim: !isDone && key > 0 && key >= goal };
}

/**
 * What a note tells when the player has come further: how much of the first goal they have since they reached it last.
 * Nothing behind the last round.
 */
export function bountyStep([kinds, , limits]: BountyConfig, { bountyId = 0, accumulated = 0 }: BountyData, before = 0) {
  const [, [goal = 0] = [], , , descStr = ''] = kinds[bountyId - 1]?.[1][0] ?? [];
  const next = Math.floor(before / goal) + 1;
  if (!(accumulated > before && next <= (listOf(limits)[bountyId - 1] ?? 0))) return undefined;
  return { descStr, maxValue: goal, curValue: accumulated >= goal * next ? goal : accumulated % goal };
}
