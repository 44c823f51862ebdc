import type { CastSource } from '../BattleViewEnum';

/** What is known of one cast, hit, cure or event while it happens. What doesn't apply is 0. */
export class CastContext {
  /** The amount at first. */
  readonly initialValue: number;
  /** What of it is still to come: buffs may lower it. */
  damage: number;
  /** What shields have taken of it. */
  shield = 0;
  /** Bits by `HitOutcome`. */
  status = 0;
  effectID = 0;
  /** Of the buff that came or went. */
  buffKind = 0;
  /** Added to the number of targets that each effect picks. */
  extraTargets = 0;
  /** Whom the event that set it off happened to. */
  targetId = 0;

  constructor(
    readonly sourceKind: CastSource,
    amount = 0,
    /** Who casts; of a buff that comes or goes, who has it. */
    readonly fromId = 0,
    readonly skillID = 0,
  ) {
    this.initialValue = this.damage = amount;
  }
}
