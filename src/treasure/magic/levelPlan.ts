import type { Magical } from '../../net/records/Magical';
import { isMaxLevel, levelAfter, levelRow } from './magicRules';

/** What a weapon would be like with so much more experience. */
export interface LevelPlan {
  level: number;
  /** On the bar: towards the next level, or at the end of the last one that was reached. */
  exp: number;
  need: number;
  /** Beyond the highest level: it would be lost. */
  surplus: number;
}

export function levelPlan(weapon: Magical, added: number): LevelPlan {
  const { level, exp } = levelAfter(weapon, added);
  const isTop = isMaxLevel({ ...weapon, level });
  const isAtEnd = level > weapon.level && (isTop || exp === 0);
  const need = levelRow(weapon.code, isAtEnd || isTop ? level : level + 1)?.exp ?? 0;
  return { level, exp: isAtEnd ? need + exp : exp, need, surplus: isTop ? exp : 0 };
}
