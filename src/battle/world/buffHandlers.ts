import { AttrId } from '../../data/AttrId';
import { BuffKind } from '../../data/BuffKind';
import { ControlFlag } from '../BattleViewEnum';
import { attrChange, conditionalAttr } from '../buffs/attrChanges';
import { control } from '../buffs/control';
import { damageOverTime } from '../buffs/damageOverTime';
import { deathReward } from '../buffs/deathReward';
import { dispel } from '../buffs/dispel';
import { extraTargets } from '../buffs/extraTargets';
import { counterGuard, damageCut, nullifyHit } from '../buffs/guards';
import { overflowShield, shield } from '../buffs/shields';
import { replaceNormal, replaceSkill } from '../buffs/skillSwaps';
import { actionStack, stackBurst, stackConvert } from '../buffs/stacks';
import type { BuffHandler } from './BuffHandler';

/** Others ask whether it is there: it does nothing itself. */
const mark: BuffHandler = {};

/** Refuses itself when its arguments name its own kind, and else does nothing. */
const immune: BuffHandler = { onAdd: (_holder, { args, kind }) => !args.includes(kind) };

/** Made when it is first needed, since handlers call the engine, which looks here. */
let handlers: Partial<Record<BuffKind, BuffHandler>> | undefined;
const all = () =>
  (handlers ??= {
    [BuffKind.Benumb]: control(ControlFlag.STUN),
    [BuffKind.Silence]: control(ControlFlag.SILENCE),
    [BuffKind.Frozen]: control(ControlFlag.FROZEN),
    [BuffKind.Disarm]: control(ControlFlag.DISARM),
    [BuffKind.Firing]: damageOverTime,
    [BuffKind.Bleed]: damageOverTime,
    [BuffKind.Poison]: damageOverTime,
    [BuffKind.Shield4]: shield(AttrId.Life),
    [BuffKind.Shield5]: overflowShield(),
    [BuffKind.Shield8]: shield(AttrId.Atk),
    [BuffKind.DamageCut]: damageCut,
    [BuffKind.NullifyHit]: nullifyHit,
    [BuffKind.CounterGuard]: counterGuard,
    [BuffKind.CondAttr]: conditionalAttr,
    [BuffKind.ReplaceNormal]: replaceNormal,
    [BuffKind.ReplaceSkill]: replaceSkill,
    [BuffKind.ActionStack]: actionStack,
    [BuffKind.StackBurst]: stackBurst,
    [BuffKind.StackConvert]: stackConvert,
    [BuffKind.ExtraTargets]: extraTargets,
    [BuffKind.DeathReward]: deathReward,
    [BuffKind.Dispel]: dispel,
    [BuffKind.Immune]: immune,
    [BuffKind.CritMark]: mark,
    [BuffKind.FireEle]: mark,
    [BuffKind.Inert]: mark,
    [RISE]: attrChange(1),
    [FALL]: attrChange(-1),
  });

const RISE = 1000 as BuffKind;
const FALL = 2000 as BuffKind;

/** Two handlers serve all kinds that raise or lower an attribute. A buff without a handler never comes to stay. */
export function getHandler(kind: BuffKind): BuffHandler | undefined {
  if (kind > RISE && kind < FALL) return all()[RISE];
  if (kind > FALL && kind < 3000) return all()[FALL];
  return all()[kind];
}
