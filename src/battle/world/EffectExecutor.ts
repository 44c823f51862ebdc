import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { CastContext } from './CastContext';
import type { SkillEffect } from './SkillEffect';

/** What effects of one kind do. It keeps nothing. */
export interface EffectExecutor {
  /** The hit has been shown, and the target is alive. */
  execute(caster: BattleUnit, effect: SkillEffect, target: BattleUnit, world: BattleWorld, cast: CastContext): void;
  /** How often the skill's next effect happens; once without it. */
  repeatCount?(caster: BattleUnit, effect: SkillEffect): number;
}
