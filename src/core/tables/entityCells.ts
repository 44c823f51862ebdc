import type { List } from '../collections/List';

export interface RewardCell {
  readonly entites: List<object>;
  readonly length: number;
}

interface CostCell {
  readonly entites: List<object>;
  readonly length: number;
}

/** Turns the [kind, code, amount] entries of a cell into entities. The entity factory fills it when it loads. */
export const entityCells = {
  rewards: (_entries: readonly unknown[]): RewardCell | undefined => undefined,
  costs: (_entries: readonly unknown[]): CostCell | undefined => undefined,
};
