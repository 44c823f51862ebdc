import { TriggerType } from '../../data/TriggerType';
import type { BuffHandler } from '../world/BuffHandler';

/** The holder's normal skill meets `amount` targets more. */
export const extraTargets: BuffHandler = {
  onAdd(holder, buff, world) {
    world.triggers.subscribe(TriggerType.NormalCast, holder, buff);
    return true;
  },
  onTrigger(holder, caster, { cfg }, _world, cast) {
    if (cast && caster === holder) cast.extraTargets += cfg.amount;
  },
  onRemove: (_holder, buff, world) => world.triggers.unsubscribe(TriggerType.NormalCast, buff),
};
