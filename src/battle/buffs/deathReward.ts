import type { BuffHandler } from '../world/BuffHandler';
import { addBuffsWithResult } from '../world/unitBuffs';

/** When the holder dies, who gave it gets the buffs of the arguments. */
export const deathReward: BuffHandler<number> = {
  onAdd(_holder, buff, _world, cast) {
    buff.handlerData = cast?.fromId;
    return Boolean(buff.handlerData);
  },
  onDead(_holder, { handlerData, args }, world) {
    const giver = world.entites.get(handlerData!);
    if (giver && !giver.isDead) addBuffsWithResult(giver, args as number[], world);
  },
};
