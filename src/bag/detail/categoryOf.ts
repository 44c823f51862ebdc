import { EntityType } from '../../data/EntityType';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { ItemData } from '../item/ItemData';
import { ItemTypeTable } from '../item/ItemTypeTable';

const categories: { [kind in EntityType]?: string } = {
  [EntityType.Currency]: '货币',
  [EntityType.Exp]: '经验',
  [EntityType.Magic]: '神兵',
  [EntityType.GuildFlagIcon]: '旗帜',
};

/** Among the divine weapons: the others feed on it. */
const WeaponExp = 0;

/** What the player calls this sort of thing. Some have no word for it. */
export function categoryOf(thing: ItemEntity): string {
  if (thing instanceof ItemData) return ItemTypeTable.get(thing.config.kind)?.description ?? '';
  const { kind } = (thing.config ?? {}) as { kind?: number };
  if (thing.kind === EntityType.Magic && kind === WeaponExp) return '消耗道具';
  return categories[thing.kind] ?? '';
}
