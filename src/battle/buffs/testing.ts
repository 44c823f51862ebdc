import { CastSource } from '../BattleViewEnum';
import type { Bout } from '../testing';
import { CastContext } from '../world/CastContext';
import { addBuffsWithResult } from '../world/unitBuffs';

/** The unit gets buffs by somebody else's skill. */
export function give({ world }: Bout, holder: number, buffs: readonly number[], giver = 1001): void {
  addBuffsWithResult(world.entites.get(holder)!, buffs, world, new CastContext(CastSource.SKILL, 0, giver));
}
