import type { TargetSide, ValueBase } from '../../data/BattleEnum';
import { SkillExtTable } from '../../data/tables/SkillExtTable';
import type { EffectExecutor } from './EffectExecutor';
import { executorOf } from './executors';
import { pickRandom, selectorOf } from './selectors';
import type { TargetSelector } from './TargetSelector';

const BUFFS_FIRST = 1;

/** One effect of a skill: whom it meets and what it does. It is read once, and then the same for all battles. */
export class SkillEffect {
  /** Without one its hits are shown and do nothing. */
  readonly executor?: EffectExecutor;
  readonly targetSide?: TargetSide;
  /** Without one it meets the whole side. */
  readonly selector?: TargetSelector;
  /** -1 for as many as the selector allows. */
  readonly selectCount: number = -1;
  /** Per mille of what `rateAttr` names. */
  readonly rate: number = 0;
  readonly rateAttr?: ValueBase;
  readonly extraBuffs: readonly number[] = [];
  /** They come before the damage or cure. */
  readonly hitBuffs: readonly number[] = [];
  /** They come after it. */
  readonly afterBuffs: readonly number[] = [];
  /** They come first of all, and last until the end of the target's next turn. */
  readonly tempBuffs: readonly number[] = [];

  constructor(
    readonly skillID: number,
    readonly effectID: number,
    /** Part of a normal attack. */
    readonly isOfNormal: boolean,
  ) {
    const row = SkillExtTable.get(effectID);
    if (!row) return;
    this.executor = executorOf(row.kind);
    this.targetSide = row.targetSide;
    const [rule, count = 0] = row.targetRule;
    if (rule !== undefined) {
      const known = selectorOf(rule);
      this.selector = known ?? pickRandom;
      this.selectCount = known ? count || -1 : Math.max(count, 1);
    }
    this.rate = row.rate;
    this.rateAttr = row.rateAttr;
    this.extraBuffs = row.extraBuffs.toArray();
    this[row.buffPhase === BUFFS_FIRST ? 'hitBuffs' : 'afterBuffs'] = row.buffs.toArray();
    this.tempBuffs = row.preBuffs.toArray();
  }
}
