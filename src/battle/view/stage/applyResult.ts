/*
 * Brings one battle result into the state of its unit and onto the screen. Results of another
 * record are dropped, pending ones go to the listener if there is one, and the rest take the sham
 * or the real way. Both ways write to the shared `BattleUnitInfo` before they ask the layer and
 * the sides to follow, and both tell their numbers through `notifier`.
 */
import type { BattleRes } from '../../BattleRes';
import type { BattleUnitInfo } from '../../BattleUnitInfo';
import { ViewUpdateFlag } from '../../BattleViewEnum';
import { BuffViewInfo } from '../../BuffViewInfo';
import type { EffectRes } from '../../EffectRes';
import type { BattleStage } from './BattleStage';

/** Of `lifeMax`: what a blow takes that is only shown. */
const SHAM_SHARE = 1 / 5000;

/** Lets a unit and its side follow what a result says, with numbers, words, blows and deaths. */
export function applyResult(stage: BattleStage, result: BattleRes): void {
  if (result.recordUuid !== stage.uuid) return;
  const { resultListener: listener } = stage;
  if (listener && result.pending) {
    // The variable named after the effect holds JSON. It goes out before the result, so the
    // listener has it when the result arrives.
    const extra = stage.getVar<string>(String(result.effectId));
    if (extra) listener.setWorldFlag(result.effectId, JSON.parse(extra));
    listener.pushResult(result);
    return;
  }
  listener?.syncDeath(result);
  const unit = stage.units.get(result.entityId);
  const { effect } = result;
  if (!unit || !effect) return;
  if (result.isSham) applySham(stage, unit, result, effect);
  else applyReal(stage, unit, result, effect);
}

function applyReal(stage: BattleStage, unit: BattleUnitInfo, result: BattleRes, effect: EffectRes): void {
  const notify = notifier(stage, unit, result);
  // Has to be read before the result is applied: only then can `hasDied` tell a unit that falls
  // now from one that had fallen before.
  const wasDead = unit.isDead;
  let buffValue = 0;
  for (const { kind, value } of effect.buffValues ?? []) {
    notify(Number(value), 0, kind);
    buffValue += Number(value);
  }
  // Results are not always shown in their order. An older one doesn't know how the unit is now.
  if (result.idxID >= unit.lastResultIndex) {
    unit.lastResultIndex = result.idxID;
    unit.life = effect.life;
    unit.anger = effect.anger;
    if (effect.life <= 0) unit.isDead = true;
  }
  // Taken before the old shield is overwritten. A shield that goes from 8 to 4 gives -4, told as a
  // number of its own; a gain isn't told.
  const shieldChange = effect.shield - unit.shield;
  unit.shield = effect.shield;
  changeBuffs(stage, unit, effect);
  unit.updateFlags |= ViewUpdateFlag.BUFF | ViewUpdateFlag.UI_INFO;
  stage.layer?.updateUnit(unit);
  stage.refreshSides();

  if (effect.value || effect.status) notify(effect.value, effect.status, 0);
  if (shieldChange < 0) notify(shieldChange, effect.status, 0);
  const hasDied = unit.isDead && !wasDead;
  // From here on the unit has lost something or has just died. A loss by buffs alone plays no hit,
  // because `value` is then not below 0.
  if (effect.value >= 0 && buffValue >= 0 && !hasDied) return;
  if (unit.isDead) stage.layer?.unitDead(unit, stage.fxLayer);
  else if (effect.value < 0) stage.playHit(unit.entityId);
}

function changeBuffs(stage: BattleStage, unit: BattleUnitInfo, { buffAdd = [], buffDel = [] }: EffectRes): void {
  for (const added of buffAdd) {
    const buff = new BuffViewInfo(added);
    unit.buffs.push(buff);
    const { notice, kind = 0 } = buff.config ?? {};
    if (notice) stage.layer?.addBuffText(notice, Math.floor(kind / 1000), unit.pos);
  }
  for (const xId of buffDel) {
    const index = unit.buffs.findIndex(buff => buff.xId === xId);
    // An id that the unit doesn't have gives -1, and `splice(-1, 1)` would take away its last
    // buff.
    if (index >= 0) unit.buffs.splice(index, 1);
  }
}

/** Nobody dies of it. */
function applySham(stage: BattleStage, unit: BattleUnitInfo, result: BattleRes, { value, status }: EffectRes): void {
  if (value < 0) {
    // Half of what is left is the limit, so life shrinks but isn't used up. Of a `lifeMax` of
    // 20000 the share is 4: a life of 10 falls to 6, but one of 3 only to 1.5.
    unit.life -= Math.min(Math.ceil(unit.lifeMax * SHAM_SHARE), unit.life / 2);
    unit.updateFlags |= ViewUpdateFlag.UI_INFO;
    stage.layer?.updateUnit(unit);
    stage.refreshSides();
  }
  if (value || status) notifier(stage, unit, result)(value, status, 0);
  if (value < 0) stage.loopAction(unit.entityId, 'hit', 1, true, 0);
}

function notifier(stage: BattleStage, { entityId, pos }: BattleUnitInfo, { idxID, casterId, skillId }: BattleRes) {
  return (value: number, status: number, kind: number) =>
    stage.layer?.notify({ index: idxID, casterId, entityId, pos, skillId, value, status, kind });
}
