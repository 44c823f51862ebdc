import { readJson } from '../base/readJson';
import { ConfigTable } from './ConfigTable';
import { derived } from './derived';

/** A value of `ConfigTable`, as JSON. */
export const configOf = <T>(key: string, without: T) =>
  derived(ConfigTable, () => readJson<T>(ConfigTable.get(key)?.param, key) ?? without);
