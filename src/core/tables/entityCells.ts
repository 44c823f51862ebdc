import { port } from '../../engine/port';
import type { CostEntityList } from '../../net/entity/CostEntityList';
import type { RewardEntityList } from '../../net/entity/RewardEntityList';

/** Turns the [kind, code, amount] entries of a cell into entities. The entity factory fills it when it loads. */
export const entityCells = port({
  rewards: (_entries: readonly unknown[]): RewardEntityList | undefined => undefined,
  costs: (_entries: readonly unknown[]): CostEntityList | undefined => undefined,
});
