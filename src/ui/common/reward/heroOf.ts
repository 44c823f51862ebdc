import type { ItemEntity } from '../../../net/entity/ItemEntity';

/** An item that the summons mark because it makes a new hero. `pool` lists what it makes: [kind, code, amount]. */
interface HeroItem extends ItemEntity {
  showAsHero?: boolean;
  itemParams?: { pool?: readonly (readonly number[])[] };
}

/** The hero for whom a marked item stands. */
export function heroOf(entity: HeroItem): number | undefined {
  return entity.showAsHero ? entity.itemParams?.pool?.[0]?.[1] : undefined;
}
