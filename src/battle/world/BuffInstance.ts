import { listOf } from '../../core/base/readJson';
import { BuffKind } from '../../data/BuffKind';
import type { BuffRow } from '../../data/tables/BuffTable';
import type { BuffHandler } from './BuffHandler';

const shields: readonly BuffKind[] = [BuffKind.Shield, BuffKind.Shield4, BuffKind.Shield5, BuffKind.Shield8];

/** A buff on a unit. */
export class BuffInstance<Data = unknown> {
  readonly code: number;
  readonly kind: BuffKind;
  /** Its `value` counts as the unit's shield. */
  readonly isShield: boolean;
  /** Cleared by its handler: it goes when buffs are looked at next. */
  isValid = true;
  /** The round in which it came. */
  addRound = 0;
  /** What a shield can still take, what a burn takes each round … */
  value = 0;
  stack = 1;
  /** What its handler keeps. */
  handlerData?: Data;

  constructor(
    readonly cfg: BuffRow,
    readonly handler: BuffHandler,
    /** Tells it from the battle's other buffs. */
    readonly id: number,
    /** Lasts until the end of its holder's next turn. */
    readonly isTemp = false,
  ) {
    this.code = cfg.id;
    this.kind = cfg.kind;
    this.isShield = shields.includes(this.kind);
  }

  /** What they mean is up to the handler. */
  get args(): readonly (number | readonly number[])[] {
    return listOf(this.cfg.argList);
  }
}
