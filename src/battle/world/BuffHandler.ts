import type { BattleUnit } from './BattleUnit';
import type { BattleWorld } from './BattleWorld';
import type { BuffInstance } from './BuffInstance';
import type { CastContext } from './CastContext';

/**
 * What buffs of one kind do. A handler keeps nothing: what must last stands on the buff, in `value` or, with a type of
 * its own, in `handlerData`. The holder is the unit that has the buff.
 */
export interface BuffHandler<Data = unknown> {
  /** False: the buff doesn't stay. It joins the holder's others only afterwards. `cast.fromId` is who gave it. */
  onAdd?(holder: BattleUnit, buff: BuffInstance<Data>, world: BattleWorld, cast?: CastContext): boolean;
  onRoundBegin?(holder: BattleUnit, buff: BuffInstance<Data>, world: BattleWorld): void;
  /** The holder's turn begins, and its `status` is 0 again. */
  onBeforeAction?(holder: BattleUnit, buff: BuffInstance<Data>, world: BattleWorld): void;
  /** The holder is hit: `hit.damage` may be lowered. */
  onBeforeHurt?(holder: BattleUnit, buff: BuffInstance<Data>, world: BattleWorld, hit: CastContext): void;
  /** Also of a buff that is about to end. Temporary ones are asked at the end of the holder's turn. */
  onRoundEnd?(holder: BattleUnit, buff: BuffInstance<Data>, world: BattleWorld): void;
  onRemove?(holder: BattleUnit, buff: BuffInstance<Data>, world: BattleWorld): void;
  /** An event that `world.triggers.subscribe` asked for has happened to `other`: the holder, if to nobody. */
  onTrigger?(
    holder: BattleUnit,
    other: BattleUnit,
    buff: BuffInstance<Data>,
    world: BattleWorld,
    event?: CastContext,
  ): void;
  onDead?(holder: BattleUnit, buff: BuffInstance<Data>, world: BattleWorld): void;
}
