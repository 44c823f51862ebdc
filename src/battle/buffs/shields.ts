import { AttrId } from '../../data/AttrId';
import { CastSource } from '../BattleViewEnum';
import type { BuffHandler } from '../world/BuffHandler';
import { giverOf } from './giverOf';

/** Takes hits until it is used up: `amount` per mille of what the giver has of an attribute without the battle. */
export function shield(attr: AttrId): BuffHandler {
  return {
    onAdd(_holder, buff, world, cast) {
      const base = giverOf(world, cast)?.getBaseAttr(attr) ?? 0;
      buff.value = Math.ceil((base * buff.cfg.amount) / 1000);
      return true;
    },
    onBeforeHurt(_holder, buff, _world, hit) {
      if (hit.sourceKind !== CastSource.SKILL) return;
      const taken = Math.min(hit.damage, buff.value);
      hit.damage -= taken;
      hit.shield += taken;
      buff.value -= taken;
      if (buff.value <= 0) buff.isValid = false;
    },
  };
}

/** With a cure it is what goes beyond the holder's full life, and nothing without that. */
export function overflowShield(): BuffHandler {
  const usual = shield(AttrId.Atk);
  return {
    ...usual,
    onAdd(holder, buff, world, cast) {
      if (cast?.sourceKind !== CastSource.CURE) return usual.onAdd!(holder, buff, world, cast);
      buff.value = Math.ceil(holder.life + cast.damage - holder.getBaseAttr(AttrId.Life));
      return buff.value > 0;
    },
  };
}
