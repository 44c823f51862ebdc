import type { ResultRecord } from '../../net/records/BattleData';
import { BattleRes } from '../BattleRes';
import { BattleResType } from '../BattleResType';
import type { CmdVo } from '../CmdVo';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { SkillEffect } from './SkillEffect';

/** Grows as long as the game runs. */
let lastId = 0;

/** For something that happens to the unit, by a caster's effect or by itself. `postRes` adds how the unit is then. */
export const newRes = (unit: BattleUnit, caster?: BattleUnit, effect?: SkillEffect): ResultRecord => ({
  entityId: unit.id,
  status: 0,
  casterId: caster?.id ?? 0,
  value: 0,
  buffValues: undefined,
  buffAdd: undefined,
  buffDel: undefined,
  life: 0,
  anger: 0,
  skillId: effect?.skillID ?? 0,
  shield: 0,
  effectId: effect?.effectID ?? 0,
});

/** Tells what has happened; what is `pending` happens when it has been shown. Gives the result's id. */
export function postRes(record: ResultRecord, world: BattleWorld, pending = false): number {
  const result = resultOf(record, world);
  if (result.resType === BattleResType.Skill) result.resType = BattleResType.SkillAI;
  result.pending = pending;
  if (pending || !world.triggered) world.agency.onResult(result);
  else world.agency.onTriggeredResult(result, world.effectExtras.get(record.effectId));
  return result.idxID;
}

/** What the player's tap does to one unit. A sham one is only shown. */
export function postCmdRes(record: ResultRecord, world: BattleWorld, cmdVo?: CmdVo, isSham = false): BattleRes {
  const result = resultOf(record, world);
  result.resType = BattleResType.Cmd;
  result.pending = !isSham;
  result.isSham = isSham;
  result.cmdVo = cmdVo;
  world.agency.onCmdResult(result);
  return result;
}

function resultOf(record: ResultRecord, world: BattleWorld): BattleRes {
  const unit = world.entites.get(record.entityId)!;
  record.life = unit.life;
  record.anger = unit.anger;
  record.shield = shieldTotal(unit);
  // Some have ended again before their record is told.
  record.buffAdd &&= record.buffAdd.filter(({ xId }) => unit.buffLst.some(({ id }) => id === xId));
  return new BattleRes(record, ++lastId, world.uuid);
}

/** What all its shields together can still take. */
export function shieldTotal({ buffLst }: BattleUnit): number {
  let total = 0;
  for (let i = 0; i < buffLst.length; i++) if (buffLst[i]!.isShield) total += buffLst[i]!.value;
  return total;
}
