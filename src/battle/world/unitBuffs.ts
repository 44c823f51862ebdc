import { TriggerType } from '../../data/TriggerType';
import { BuffTable } from '../../data/tables/BuffTable';
import type { ResultRecord } from '../../net/records/BattleData';
import { CastSource } from '../BattleViewEnum';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import { BuffInstance } from './BuffInstance';
import { getHandler } from './buffHandlers';
import { CastContext } from './CastContext';
import { newRes, postRes } from './results';

/** Gives the unit buffs, by their ids in `BuffTable`, and notes in the record which ones stay. `cast` says who gives. */
export function addBuffs(
  unit: BattleUnit,
  ids: readonly number[],
  world: BattleWorld,
  record: ResultRecord,
  cast?: CastContext,
  isTemp = false,
): void {
  for (const id of ids) {
    const uid = world.nextUid();
    const row = BuffTable.get(id);
    if (!row || 1000 * world.chance() > row.chance) continue;
    const handler = getHandler(row.kind);
    if (!handler) continue;
    const buff = new BuffInstance(row, handler, uid, isTemp);
    if (handler.onAdd?.(unit, buff, world, cast) === false) continue;
    buff.addRound = world.round;
    unit.buffLst.push(buff);
    (record.buffAdd ??= []).push({ kind: buff.kind, xId: uid, value: 0 });
    fireBuffEvent(TriggerType.BuffAdd, unit, buff, world);
    fireBuffEvent(TriggerType.SignNum, unit, buff, world);
  }
}

/** `addBuffs` with a result of its own. */
export function addBuffsWithResult(
  unit: BattleUnit,
  ids: readonly number[] | undefined,
  world: BattleWorld,
  cast?: CastContext,
): void {
  if (!ids) return;
  const record = newRes(unit);
  addBuffs(unit, ids, world, record, cast);
  postRes(record, world);
}

/** The unit's lasting buffs at the end of a round, or its temporary ones at the end of its turn: some end now. */
export function updateBuffs(unit: BattleUnit, world: BattleWorld, isTemp: boolean): void {
  const { buffLst } = unit;
  let ended: number[] | undefined;
  // from the last one, so that what comes meanwhile waits for the next time
  for (let i = buffLst.length - 1; i >= 0; i--) {
    const buff = buffLst[i];
    if (buff?.isTemp !== isTemp) continue; // others may have gone with the one before
    buff.handler.onRoundEnd?.(unit, buff, world);
    const { duration } = buff.cfg;
    const isOver = isTemp || !buff.isValid || (duration > 0 && world.round >= buff.addRound + duration);
    const index = isOver ? buffLst.indexOf(buff) : -1;
    if (index < 0) continue;
    buffLst.splice(index, 1);
    buff.handler.onRemove?.(unit, buff, world);
    (ended ??= []).push(buff.id);
    fireBuffEvent(TriggerType.SignNum, unit, buff, world);
  }
  if (!ended) return;
  const record = newRes(unit);
  record.buffDel = ended;
  postRes(record, world);
}

/** Ends those buffs at once, whatever time they had left. Gives their uids. */
export function takeBuffs(unit: BattleUnit, world: BattleWorld, isMeant: (buff: BuffInstance) => boolean): number[] {
  const { buffLst } = unit;
  const ended: number[] = [];
  for (let i = buffLst.length - 1; i >= 0; i--) {
    const buff = buffLst[i]!;
    if (!isMeant(buff)) continue;
    buffLst.splice(i, 1);
    buff.handler.onRemove?.(unit, buff, world);
    ended.push(buff.id);
  }
  return ended;
}

function fireBuffEvent(type: TriggerType, holder: BattleUnit, buff: BuffInstance, world: BattleWorld): void {
  if (!world.triggers.isAwaited(type)) return;
  const event = new CastContext(CastSource.BUFF, 0, holder.id);
  event.buffKind = buff.kind;
  world.triggers.fireAll(type, event);
}
