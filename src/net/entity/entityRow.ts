import { tableByName } from '../../core/tables/defineTable';
import { EntityType } from '../../data/EntityType';
import { CurrencyTable } from '../../data/tables/CurrencyTable';

/** The columns that most tables of things have. */
export interface EntityRow {
  readonly name?: string;
  readonly icon?: string;
  readonly quality?: number;
  /** 1: a reward of it is used at once, and the player is only told. */
  readonly splitReward?: number | string;
}

/** They belong to features that load later. */
const tables: { [kind in EntityType]?: string } = {
  [EntityType.Item]: 'ItemTable',
  [EntityType.Hero]: 'HeroTable',
  [EntityType.Tribute]: 'TributeTable',
  [EntityType.Toy]: 'ToyTable',
  [EntityType.Rune]: 'RuneTable',
  [EntityType.Magic]: 'MagicTable',
  [EntityType.Fish]: 'SpiritTable',
  [EntityType.CelestialBook]: 'CelestialBookTable',
};

/** What the tables say of a thing. */
export function entityRow(kind: EntityType, code: number): EntityRow | undefined {
  if (kind === EntityType.Currency || kind === EntityType.Exp) {
    return CurrencyTable.store.find(row => row.kind === kind && row.code === code);
  }
  return tableByName(tables[kind] ?? '')?.get(code);
}
