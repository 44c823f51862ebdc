import { SkillKind } from '../../data/BattleEnum';
import { type SkillRow, SkillTable } from '../../data/tables/SkillTable';
import { SkillEffect } from './SkillEffect';
import type { ConditionArgs } from './TriggerCondition';

/** A skill as all battles see it. */
interface SkillRules {
  readonly skillID: number;
  readonly skillKind: SkillKind;
  readonly angerCost: number;
  /** In one battle; 0 = any number. */
  readonly maxCasts: number;
  /** Anger for whom it kills. */
  readonly killAnger: number;
  /** Of a passive skill: what it waits for. */
  readonly trigger?: ConditionArgs;
  /** Skills that come with it. */
  readonly subSkills: readonly number[];
  readonly effects: readonly SkillEffect[];
}

const known = new WeakMap<SkillRow, SkillRules>();

/** A skill of one unit. */
export class BattleSkill {
  castCount = 0;

  private constructor(readonly rules: SkillRules) {}

  /** Nothing for a skill that the table doesn't have. */
  static of(id: number): BattleSkill | undefined {
    const row = SkillTable.get(id);
    if (!row) return undefined;
    let rules = known.get(row);
    if (!rules) known.set(row, (rules = read(row)));
    return new BattleSkill(rules);
  }

  get skillID(): number {
    return this.rules.skillID;
  }

  get skillKind(): SkillKind {
    return this.rules.skillKind;
  }

  /** One without effects is only there for its attributes. */
  get isValid(): boolean {
    return this.rules.effects.length > 0;
  }

  get isUsedUp(): boolean {
    return this.rules.maxCasts > 0 && this.castCount >= this.rules.maxCasts;
  }
}

const read = (row: SkillRow): SkillRules => ({
  skillID: row.id,
  skillKind: row.skillType,
  angerCost: row.angerCost,
  maxCasts: row.useLimit,
  killAnger: row.angerGain,
  trigger: row.triggers,
  subSkills: row.linkedSkills.toArray(),
  effects: row.effects.toArray().map(effect => new SkillEffect(row.id, effect, row.skillType === SkillKind.Normal)),
});
