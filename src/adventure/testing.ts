import { onTestFinished } from 'vitest';
import { tableText } from '../../world/tables/packTables';
import { ItemData } from '../bag/item/ItemData';
import { ItemTable } from '../bag/item/ItemTable';
import { ConfigTable } from '../core/tables/ConfigTable';
import { EntityType } from '../data/EntityType';
import { CurrencyTable } from '../data/tables/CurrencyTable';
import { CurrencyEntity } from '../net/entity/CurrencyEntity';
import { EntityFactory } from '../net/entity/EntityFactory';
import { RiskStageTable } from './RiskStageTable';
import { TurretTable } from './TurretTable';

// other tests may have put something else in their place
EntityFactory.register(EntityType.Currency, CurrencyEntity);
EntityFactory.register(EntityType.Item, ItemData);

/** For this test the adventure has the world's stages, and what they give. */
export function fillStages(): void {
  for (const table of [ConfigTable, CurrencyTable, ItemTable, RiskStageTable, TurretTable]) {
    table.parse(tableText(table.name));
    onTestFinished(() => table.parse(''));
  }
}
