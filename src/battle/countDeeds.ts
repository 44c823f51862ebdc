import type { EntityResult } from '../net/records/BattleData';
import type { Fight } from './world/fight';

/** What each unit of a computed battle has done and suffered. Burns and the like have nobody who did it. */
export function countDeeds({ rounds, units }: Pick<Fight, 'rounds' | 'units'>) {
  const results = new Map<number, { [K in keyof EntityResult]: number }>(
    units.map(({ id, life }) => [id, { entityId: id, hurt: 0, cure: 0, life: Math.max(0, life), damageTaken: 0 }]),
  );
  for (const { startResults = [], actionResults = [], endResults = [] } of rounds) {
    for (const { entityId, casterId, value, buffValues = [] } of [...startResults, ...actionResults, ...endResults]) {
      const unit = results.get(entityId)!;
      const caster = results.get(casterId) ?? unit;
      const change = Number(value);
      if (change > 0) caster.cure += change;
      else caster.hurt -= change;
      for (const each of [change, ...buffValues.map(buff => Number(buff.value))]) {
        if (each < 0) unit.damageTaken -= each;
      }
    }
  }
  return [...results.values()];
}
