import type { EntityType } from '../../data/EntityType';

/** So many of a thing. */
export class EntityValue {
  kind: EntityType;
  code: number;
  num: number;

  /** The server sends what a number can't hold as a bigint. The last digits of such an amount don't matter. */
  constructor(kind: number = 0, code: number | bigint = 0, num: number | bigint = 0) {
    this.kind = kind;
    this.code = Number(code);
    this.num = Number(num);
  }

  static of({ kind, code, num }: { kind?: number; code?: number; num?: number }): EntityValue {
    return new EntityValue(kind, code, num);
  }

  /** From an entry of a JSON list: [kind, code, amount]. */
  static parse(entry: unknown): EntityValue | undefined {
    const [kind, code, num = 0] = Array.isArray(entry) ? entry.map(Number) : [];
    if (!kind || !Number.isFinite(code) || !Number.isFinite(num)) return undefined;
    return new EntityValue(kind, code, num);
  }

  addNum(num: number): void {
    this.num += num;
  }
}
