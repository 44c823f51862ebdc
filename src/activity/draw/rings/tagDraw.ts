import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';
import { GoodsState } from '../../../data/GoodsState';

export enum TagDrawItemType {
  /** Not on the wheel. */
  BigReward = 1,
  Only = 2,
  /** There are so many. */
  Limit = 3,
  Common = 4,
}

export interface TagPrize {
  itemid: number;
  kind: TagDrawItemType;
  /** The first thing is the prize. */
  reward: readonly Thing[];
}

export interface TagDrawConfig {
  t_const: {
    /** The first thing is the price of a draw. */
    cost?: readonly Thing[];
    /** A number of `tagDrawThemes`. */
    ui?: number;
    /** Into so many stages the goals are cut. */
    stageCount?: number;
  };
  t_items: readonly TagPrize[];
  /** For so many draws, ascending. Only the first thing of each is shown. */
  t_goals: readonly { cnt: number; rewards: readonly Thing[] }[];
}

export enum TagDrawGoalState {
  Undone = 0,
  CanClaim = 1,
  Received = 2,
}

export interface TagDrawData {
  /** Draws so far. */
  totalCount?: number;
  /** Draws until the next limited prize. */
  remain?: number;
  limitItems?: readonly { item: number; remain: number }[];
  goalStates?: readonly { cnt: number; state: TagDrawGoalState }[];
}

/** Comes with the answer to a draw. */
export interface TagDrawResult extends TagDrawData {
  /** Not 0: the big reward is among them. */
  bigWin?: number;
  /** One for each draw. */
  wonItems?: readonly number[];
}

export enum TagDrawStep {
  Once = 1,
  Ten = 2,
  Claim = 3,
}

export type TagDrawAction = { id: TagDrawStep.Once | TagDrawStep.Ten } | { id: TagDrawStep.Claim; cnt: number };

export const bigRewardOf = ({ t_items }: TagDrawConfig): Thing | undefined =>
  t_items.find(({ kind }) => kind === TagDrawItemType.BigReward)?.reward[0];

/** The prizes on the wheel, in the order of its slots. */
export const wheelPrizes = ({ t_items }: TagDrawConfig): readonly TagPrize[] =>
  t_items.filter(({ kind }) => kind !== TagDrawItemType.BigReward);

const states = {
  [TagDrawGoalState.Undone]: GoodsState.UNFINISHED,
  [TagDrawGoalState.CanClaim]: GoodsState.CANGET,
  [TagDrawGoalState.Received]: GoodsState.RECEIVED,
};

/** The goals that are shown together: those of the first stage in which there is still something to get. */
export function goalStage({ t_const, t_goals }: TagDrawConfig, { totalCount = 0, goalStates }: TagDrawData) {
  const { stageCount = 1 } = t_const;
  const known = listOf(goalStates);
  const stages = Array.from({ length: stageCount }, (_, stage) => {
    const goals = t_goals
      .filter((_goal, i) => Math.ceil(((i + 1) * stageCount) / t_goals.length) === stage + 1)
      .map(({ cnt, rewards: [reward] }) => ({ cnt, reward, state: known.find(each => each.cnt === cnt)?.state }));
    return { goals, end: goals.at(-1)?.cnt ?? 0 };
  });
  const startOf = (i: number) => stages[i - 1]?.end ?? 0;
  const isOpen = (state?: TagDrawGoalState) => state === TagDrawGoalState.Undone || state === TagDrawGoalState.CanClaim;
  let shown = stages.findIndex(({ goals }) => goals.some(({ state }) => isOpen(state)));
  if (shown < 0) shown = stages.findIndex(({ end }, i) => totalCount >= startOf(i) && totalCount < end);
  if (shown < 0) shown = stages.length - 1;
  const start = startOf(shown);
  const { goals, end } = stages[shown]!;
  return {
    start,
    value: totalCount - start,
    max: end - start,
    goals: goals.map(({ cnt, reward, state }) => ({
      draws: cnt,
      reward,
      state: state === undefined ? GoodsState.UNFINISHED : states[state],
    })),
  };
}
