import type { ControlFlag } from '../BattleViewEnum';
import type { BattleUnit } from '../world/BattleUnit';
import type { BuffHandler } from '../world/BuffHandler';

/** Flags are cleared each round and each turn, so every one of these moments sets them again. */
export function control(flag: ControlFlag): BuffHandler {
  const set = (holder: BattleUnit) => {
    holder.status |= flag;
  };
  return {
    onAdd(holder) {
      set(holder);
      return true;
    },
    onRoundBegin: set,
    onBeforeAction: set,
  };
}
