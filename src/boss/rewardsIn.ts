import { FunctionOpenMgr } from '../core/open/FunctionOpenMgr';
import { openCheck } from '../core/open/openRules';
import type { ItemEntity } from '../net/entity/ItemEntity';
import type { DamageBox } from './bossTables';

/** What the player finds in a box. */
export function rewardsIn({ rewards, extraRewards, extraCondition }: DamageBox): ItemEntity[] {
  const check = openCheck();
  if (extraCondition) FunctionOpenMgr.Ins.evaluate(extraCondition, check);
  const extra = extraCondition && check.allow ? extraRewards : undefined;
  return [rewards, extra].flatMap(list => list?.entites.toArray() ?? []);
}
