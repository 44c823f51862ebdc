import type { Rune } from '../net/records/Rune';
import { type Attr, gearPort } from './gearPort';

/** Those that all such runes have, then what was chosen when it was composed. */
export function attrsOfRune({ code, extraAttrs }: Pick<Rune, 'code'> & Partial<Rune>): Attr[] {
  const attrs = [...gearPort.runeAttrs(code)];
  extraAttrs?.foreach((id, value) => void attrs.push([id, value]));
  return attrs;
}
