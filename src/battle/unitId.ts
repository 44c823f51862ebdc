import type { BattleCamp } from '../data/BattleEnum';

// A unit's id in a battle tells its camp and its place: 2003 stands third among the defenders.

export const campOf = (entityId: number): BattleCamp => Math.floor(entityId / 1000);

export const slotOf = (entityId: number): number => (entityId % 100 || Math.floor(entityId / 1000)) % 100;
