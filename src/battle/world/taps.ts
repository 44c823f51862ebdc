import { AttrId } from '../../data/AttrId';
import type { Vec3Value } from '../../data/Vec3Value';
import { EntityKind } from '../BattleViewEnum';
import { CmdVo } from '../CmdVo';
import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import { newRes, postCmdRes, postRes } from './results';
import { candidatesOf } from './selectors';

/**
 * Lets the player's figure strike for each tap. Sham strikes are only shown, with the damage that they would do. Taps
 * wait for as long as the figure isn't there.
 */
export function castTaps(world: BattleWorld, isSham = false): void {
  if (!world.cmd.length) return;
  const caster = world.units.find(unit => unit.entityKind === EntityKind.TORCH && !unit.isDead);
  if (!caster) return;
  for (const { pos } of world.cmd.splice(0)) strike(caster, pos, world, isSham);
}

/** Without a place it is a shot that the figure fires by itself. */
function strike(caster: BattleUnit, pos: Vec3Value | undefined, world: BattleWorld, isSham: boolean): void {
  for (const effect of caster.skills[pos ? 0 : 1]?.rules.effects ?? []) {
    const candidates = candidatesOf(caster, effect.targetSide, world);
    const targets = effect.selector?.(candidates, effect.selectCount, world) ?? candidates;
    if (!targets.length) shamCopy(world, pos);
    for (const target of targets) {
      const record = newRes(target, caster, effect);
      if (isSham) record.value = -caster.getAttr(AttrId.Atk);
      world.lastCmdResult = postCmdRes(record, world, pos && new CmdVo(pos.clone()), isSham);
    }
  }
}

/** Shows the last strike once more, at another place. It does nothing. */
export function shamCopy(world: BattleWorld, pos?: Vec3Value): void {
  const sham = world.lastCmdResult?.clone();
  if (!sham) return;
  sham.isSham = true;
  sham.recordUuid = '';
  if (pos && sham.cmdVo) sham.cmdVo = new CmdVo(pos.clone());
  world.agency.onCmdResult(sham);
}

/** Strikes that have been shown take as much life as the figure has attack. Nothing wards them off. */
export function applyTaps(world: BattleWorld): void {
  for (const { recordUuid, isSham, casterId, entityId } of world.shownCmdResults.splice(0)) {
    const caster = world.entites.get(casterId);
    const target = world.entites.get(entityId);
    if (isSham || recordUuid !== world.uuid || !caster || !target || target.isDead) continue;
    const record = newRes(target);
    record.value = -caster.getAttr(AttrId.Atk);
    target.addAttr(AttrId.Life, record.value);
    world.triggered = true;
    postRes(record, world);
    world.triggered = false;
    if (!target.isDead) continue;
    world.unitDied = true;
    target.hasDied = true; // nobody answers to this death, not even when the dead go on burning
  }
}
