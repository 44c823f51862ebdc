import type { Thing } from '../../../bag/item/ItemTable';
import { GoalKind, type MilestoneConfig, type MilestonePack } from './milestones';

/** Each is a little larger than the one before. */
const rewardsOf = (step: number): Thing[] => [
  [1, 1, 60 * step],
  [3, 30000001, 2 + step],
  [3, 30000002, 10 * step],
  [1, 2, 20_000 * step],
];

const goods = [1006, 1030, 1068, 1098, 1128];

/** For every fifth goal. The codes follow each other. */
const packs = (firstCode: number, count: number): MilestonePack[] =>
  Array.from({ length: count }, (_, i) => [
    firstCode + i,
    goods[Math.min(i >> 2, goods.length - 1)]!,
    5 * (i + 1),
    rewardsOf(i + 1),
  ]);

/** What the world offers and the preview shows. */
export const milestonePacks: MilestoneConfig = [
  [GoalKind.Stage, 4 * 3600, packs(1, 40)],
  [GoalKind.TombFloor, 8 * 3600, packs(101, 10)],
];
