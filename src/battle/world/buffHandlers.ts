import { BuffKind } from '../../data/BuffKind';
import { ControlFlag } from '../BattleViewEnum';
import type { BattleUnit } from './BattleUnit';
import type { BuffHandler } from './BuffHandler';

/** Flags are cleared each round and each turn, so every one of these moments sets them again. */
function control(flag: ControlFlag): BuffHandler {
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

/** Made when it is first needed, since handlers call the engine, which looks here. */
let handlers: Partial<Record<BuffKind, BuffHandler>> | undefined;
const all = () => (handlers ??= { [BuffKind.Silence]: control(ControlFlag.SILENCE) });

/** Two handlers serve all kinds that raise or lower an attribute. A buff without a handler never comes to stay. */
export function getHandler(kind: BuffKind): BuffHandler | undefined {
  if (kind > 1000 && kind < 2000) return all()[1000 as BuffKind];
  if (kind > 2000 && kind < 3000) return all()[2000 as BuffKind];
  return all()[kind];
}
