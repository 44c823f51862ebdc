import type { Thing } from '../../../bag/item/ItemTable';
import { listOf, readJson } from '../../../core/base/readJson';
import type { FloorUnit } from './floorBoss';

/** Its units may be JSON. Whoever wins gets the rewards. */
export type Floor = readonly [
  floor: number,
  reserved: unknown,
  units: string | readonly FloorUnit[],
  rewards: readonly Thing[],
  reserved?: unknown,
  /** Of the units. */
  power?: number,
];

/** The floors change from cycle to cycle. */
export type FloorConfig = readonly [reserved: unknown, cycles: readonly (readonly [cycle: number, Floor[]])[]];

export interface FloorData {
  cycleNo?: number;
  /** The floor that comes next, from 1: behind the last one all are cleared. */
  floorsDone?: number;
}

/** The same under the names of another challenge. */
export interface TermFloorData {
  challengeCycle?: number;
  curLayer?: number;
  /** All are cleared. */
  passed?: boolean;
}

/** Of the player's cycle, and which one comes next. */
export function climbOf(config: FloorConfig | null | undefined, data: FloorData & TermFloorData = {}) {
  const cycle = data.cycleNo || data.challengeCycle || 1;
  const floors: readonly Floor[] = listOf(config?.[1]).findLast(([no]) => no === cycle)?.[1] ?? [];
  return { floors, next: data.floorsDone ?? data.curLayer ?? 1 };
}

export const unitsOf = (units: string | readonly FloorUnit[]): readonly FloorUnit[] =>
  typeof units === 'string' ? listOf(readJson<FloorUnit[]>(units, 'a floor')) : units;
