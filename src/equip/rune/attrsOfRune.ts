import { listOf } from '../../core/base/readJson';
import type { Rune } from '../../net/records/Rune';
import { RuneTable } from './runeTables';

/** [attribute, value]: those that all such runes have, then what was chosen when it was composed. */
export function attrsOfRune({ code, extraAttrs }: Pick<Rune, 'code'> & Partial<Rune>): (readonly [number, number])[] {
  const attrs = [...listOf(RuneTable.get(code)?.attrs)];
  extraAttrs?.foreach((id, value) => void attrs.push([id, value]));
  return attrs;
}
