import type { FloorUnit } from '../../activity/festival/floor/floorBoss';
import type { Thing } from '../../bag/item/ItemTable';

/** A floor that teams fight for: its units as JSON, and what each member can claim once for it. */
export type TeamFloor = readonly [floor: number, reserved: unknown, units: string, rewards: readonly Thing[]];

const levels = [1, 5, 10, 15, 20, 30, 40, 50, 60, 75, 90, 100];

/** What the world offers and previews show. */
export const sampleTeamFloors: readonly TeamFloor[] = levels.map((level, i) => {
  const boss: FloorUnit = [(i % 2 ? 916_000 : 906_000) + level, 1];
  const guards = [901_000, 902_000, 907_000].slice(0, i / 2).map((kind): FloorUnit => [kind + level, 0]);
  const rewards: Thing[] = [
    [1, 1, 20 + 10 * i],
    [3, 30000002, 5 + i],
  ];
  return [i + 1, 0, JSON.stringify([boss, ...guards]), rewards];
});
