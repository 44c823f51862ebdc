import { type ItemEffect, ItemTable } from '../../../bag/item/ItemTable';
import { ShopItemTable } from '../../../bag/shop/ShopItemTable';
import { EntityType } from '../../../data/EntityType';
import { HeroTable } from '../../../hero/HeroTable';
import type { EntityRecord, ItemEntity } from '../../../net/entity/ItemEntity';

/** The configuration is a list of them: goods by their ids. The first one names where they are sold, as jumps do. */
export type GoodsRow = readonly [unread: number, goods: readonly number[], jump?: number | string];

/** What the goods bring, in the order of the shops' table. */
export function thingsOf(rows: readonly GoodsRow[]): EntityRecord[] {
  const ids = new Set(rows.flatMap(([, goods]) => goods));
  const goods = ShopItemTable.store.getValues().toArray();
  return goods
    .filter(({ id }) => ids.has(id))
    .flatMap(({ reward }) => reward?.entites.first() ?? [])
    .map(lookOf);
}

/** A hero's card looks like the hero. */
function lookOf({ kind, code, num }: ItemEntity): EntityRecord {
  const hero = firstCode(ItemTable.get(code)?.effect);
  return HeroTable.get(hero) ? { kind: EntityType.Hero, code: hero } : { kind, code, num };
}

function firstCode(effect: ItemEffect = []): number {
  const [first] = Array.isArray(effect) ? effect : [];
  return Array.isArray(first) ? first[1] : 0;
}
