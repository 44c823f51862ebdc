import type { EntityKind } from '../BattleViewEnum';

/** Who joins a battle: `makeUnit` turns it into a unit. */
export interface Fighter {
  /** Its camp and place: 2003. */
  readonly entityId: number;
  readonly entityKind: EntityKind;
  readonly code: number;
  readonly roleId: number | bigint;
  readonly life: number;
  readonly lifeMax: number;
  readonly anger: number;
  readonly angerMax: number;
  /** JSON: values by `AttrId`. Rates are fractions. */
  readonly attrs: string;
  /** In `SkillTable`. */
  readonly skills: readonly number[];
}
