import { BagModule } from '../../bag/BagModule';
import type { Thing } from '../../bag/item/ItemTable';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { EntityType } from '../../data/EntityType';
import { EntityFactory } from '../../net/entity/EntityFactory';

/** Something that the player buys once and then keeps: a skin, a title. */
export interface Ware {
  /** Empty for what comes by other ways. */
  consume?: readonly Thing[];
}

export const canPay = ({ consume = [] }: Ware): boolean => consume.length > 0 && EntityFactory.Ins.checkCost(consume);

/** Calls whenever the player has more or less of what any of them costs, until the function that it gives is called. */
export function watchPrices(wares: readonly Ware[], handler: () => void, target: object): () => void {
  const costs = wares.flatMap(({ consume = [] }) => consume);
  const codesOf = (kind: EntityType) => new Set(costs.filter(([each]) => each === kind).map(([, code]) => code));
  const [items, currencies] = [codesOf(EntityType.Item), codesOf(EntityType.Currency)];
  for (const code of items) BagModule.Ins.watchItem(code, handler, target);
  for (const code of currencies) RoleCounterStore.Ins.on(code, handler, target);
  return () => {
    for (const code of items) BagModule.Ins.unwatchItem(code, handler, target);
    for (const code of currencies) RoleCounterStore.Ins.off(code, handler, target);
  };
}
