import { listOf } from '../../core/base/readJson';
import { SkillKind } from '../../data/BattleEnum';
import { BattleSkill } from '../world/BattleSkill';
import type { BattleUnit } from '../world/BattleUnit';
import type { BuffHandler } from '../world/BuffHandler';

interface Swap {
  old: BattleSkill;
  readonly substitute: BattleSkill;
}

/** `[7]`: skill 7 takes the place of the normal one. */
export const replaceNormal: BuffHandler<Swap> = {
  onAdd(holder, buff) {
    const normal = holder.skills.find(({ skillKind }) => skillKind === SkillKind.Normal);
    buff.handlerData = swap(holder, normal, Number(buff.args[0]));
    return true;
  },
  onRemove: (holder, { handlerData }) => undo(holder, handlerData),
};

/** `[[5, 7]]`: skill 7 takes the place of skill 5. */
export const replaceSkill: BuffHandler<Swap> = {
  onAdd(holder, buff) {
    const [oldId, newId] = listOf(buff.args[0] as number[]);
    const old = holder.skills.find(({ skillID }) => skillID === oldId);
    buff.handlerData = swap(holder, old, Number(newId));
    return true;
  },
  onRemove: (holder, { handlerData }) => undo(holder, handlerData),
};

function swap({ skills }: BattleUnit, old: BattleSkill | undefined, id: number): Swap | undefined {
  const substitute = BattleSkill.of(id);
  if (!old || !substitute) return undefined;
  skills[skills.indexOf(old)] = substitute;
  return { old, substitute };
}

function undo({ skills, buffLst }: BattleUnit, ended: Swap | undefined): void {
  if (!ended) return;
  const index = skills.indexOf(ended.substitute);
  if (index >= 0) skills[index] = ended.old;
  else {
    // another swap has taken its place: that one will give the old skill back
    const later = buffLst.map(({ handlerData }) => handlerData as Swap | undefined);
    for (const each of later) if (each?.old === ended.substitute) each.old = ended.old;
  }
}
