import { EntityType } from '../../data/EntityType';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { ItemEntity } from '../../net/entity/ItemEntity';
import { HeroModule } from '../HeroModule';
import { HeroTable } from '../HeroTable';

/** What can stand in for the material of any hero of that quality. */
export function universalItem(heroCode: number): ItemEntity | undefined {
  const item = HeroModule.Ins.starItemByQuality.get(HeroTable.get(heroCode)?.quality ?? 0);
  return item ? EntityFactory.Ins.createByType(EntityType.Item, item) : undefined;
}
