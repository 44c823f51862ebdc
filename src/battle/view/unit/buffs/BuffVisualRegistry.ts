/*
 * Maps kinds of buffs to the classes that change a unit's looks. `create` makes a new object each
 * time, because a visual remembers its unit between `start` and `reset`.
 */
import { RegisterClass } from '../../../../core/base/RegisterClass';
import { single } from '../../../../core/base/single';
import { BuffKind } from '../../../../data/BuffKind';
import type { PlainBuffVisual } from './PlainBuffVisual';
import { StealthVisual } from './StealthVisual';

/** Buffs that change how their unit itself looks. */
@RegisterClass('BuffVisualRegistry')
export class BuffVisualRegistry {
  static get Ins() {
    return single(BuffVisualRegistry);
  }

  /**
   * Another kind needs only its entry here; UnitBuffFx asks `create` for every kind.
   */
  private readonly visuals: Partial<Record<BuffKind, new () => PlainBuffVisual>> = {
    [BuffKind.Stealth]: StealthVisual,
  };

  has(kind: BuffKind): boolean {
    return kind in this.visuals;
  }

  /** Nothing for a kind that changes nothing. */
  create(kind: BuffKind): PlainBuffVisual | undefined {
    const Visual = this.visuals[kind];
    return Visual && new Visual();
  }
}
