import { listOf, readJson } from '../../core/base/readJson';
import { ConfigTable } from '../../core/tables/ConfigTable';
import type { Thing } from './ItemTable';

/** One of the game's global prices, by its key in `ConfigTable`. */
export const priceOf = (key: string): readonly Thing[] => listOf(readJson<Thing[]>(ConfigTable.get(key)?.param, key));
