import type { BattleTeam } from '../../../net/records/BattleData';
import type { BattleRecord } from '../../BattleRecord';

/** What one unit has done, beside the best of its team. */
export interface StatsRow {
  /** Its place in the team. */
  index: number;
  entityId: number;
  /** 0 for a team's companion. */
  code: number;
  level: number;
  /** In `HeroModelTable`. */
  modelId: number;
  hurt: number;
  cure: number;
  damageTaken: number;
  mostHurt: number;
  mostCure: number;
  mostTaken: number;
}

/** Of a companion without a look of its own. */
const COMPANION_MODEL = 10001;

/** Of all units of a team, by their ids. */
export function statsRows({ units = [], destiny }: BattleTeam, { entityResults = [] }: BattleRecord): StatsRow[] {
  const members = [
    ...units.map(({ entityId, code, level, dermaCode }) => ({ entityId, code, level, modelId: dermaCode })),
    ...(destiny ? [{ ...destiny, code: 0, modelId: destiny.dermaCode || COMPANION_MODEL }] : []),
  ];
  const rows = members.map(({ entityId, code, level, modelId }, index) => {
    const { hurt = 0, cure = 0, damageTaken = 0 } = entityResults.find(result => result.entityId === entityId) ?? {};
    const deeds = { hurt: Number(hurt), cure: Number(cure), damageTaken: Number(damageTaken) };
    return { index, entityId, code, level, modelId, ...deeds };
  });
  const most = (key: 'hurt' | 'cure' | 'damageTaken') => Math.max(0, ...rows.map(row => row[key]));
  const best = { mostHurt: most('hurt'), mostCure: most('cure'), mostTaken: most('damageTaken') };
  return rows.map(row => ({ ...row, ...best })).sort((a, b) => a.entityId - b.entityId);
}
