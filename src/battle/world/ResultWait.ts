import type { BattleUnit } from './BattleUnit';
import type { SkillEffect } from './SkillEffect';

/** A hit that happens as soon as it has been shown. */
export interface PendingHit {
  /** Of its result. */
  readonly id: number;
  readonly effect: SkillEffect;
  readonly target: BattleUnit;
}

/** The hits of one skill that are being shown: until then nobody else acts. */
export class ResultWait {
  hits: PendingHit[] = [];
  /** Seconds. What has not been shown by then never happens. */
  timeout = 0;
  /** It ends with the last hit, without waiting for the rest of the show. */
  quick = false;

  constructor(
    readonly caster: BattleUnit,
    readonly skillID: number,
  ) {}
}
