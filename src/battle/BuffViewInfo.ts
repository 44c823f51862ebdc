import { derived } from '../core/tables/derived';
import { type BuffRow, BuffTable } from '../data/tables/BuffTable';
import type { Buff } from '../net/records/BattleData';

/** A buff as it is shown on its unit. */
export class BuffViewInfo {
  readonly xId: number;
  readonly value: number;
  /** Servers name the row itself, a battle that is computed here a `BuffKind`. */
  readonly kind: number;
  readonly config?: BuffRow;

  constructor({ xId = 0, value = 0, kind = 0 }: Partial<Buff>) {
    this.xId = xId;
    this.value = Number(value);
    this.kind = kind;
    this.config = BuffTable.get(kind) ?? firstOfKind().get(kind);
  }
}

const firstOfKind = derived(BuffTable, rows => new Map([...rows.getValues()].reverse().map(row => [row.kind, row])));
