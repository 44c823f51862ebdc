import type { EntityResult } from '../../../net/records/BattleData';
import type { Fight } from '../../world/fight';

/** What each unit has done in a computed battle, as servers tell it. Damage that buffs do is nobody's. */
export function countDeeds({ rounds, units }: Pick<Fight, 'rounds' | 'units'>): EntityResult[] {
  const deeds = new Map(
    units.map(({ id, life }) => [id, { entityId: id, hurt: 0, cure: 0, life: Math.max(0, life), damageTaken: 0 }]),
  );
  for (const { startResults = [], actionResults = [], endResults = [] } of rounds) {
    for (const { entityId, casterId, value, buffValues = [] } of [...startResults, ...actionResults, ...endResults]) {
      const caster = deeds.get(casterId);
      const target = deeds.get(entityId);
      const change = Number(value);
      if (caster && change < 0) caster.hurt -= change;
      if (caster && change > 0) caster.cure += change;
      for (const each of [change, ...buffValues.map(buff => Number(buff.value))]) {
        if (target && each < 0) target.damageTaken -= each;
      }
    }
  }
  return [...deeds.values()];
}
