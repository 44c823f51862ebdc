import { ResPath } from '../../core/res/ResPath';
import type { PointLike } from '../../engine/math';

/** Whom the player can place. */
export interface TrapHero {
  icon: string;
  /** Skeleton. */
  module: string;
  /** Energy. */
  costNum: number;
  damage?: number;
  /** Along the row, in units. */
  range: number;
  /** Seconds. */
  attackInterval: number;
}

const hero = (code: number, costNum: number, damage: number, range: number, attackInterval: number): TrapHero => ({
  icon: ResPath.iconPath(`head_${code}`),
  module: ResPath.modelPath(`${code}/${code}`),
  costNum,
  damage,
  range,
  attackInterval,
});

/** The cheapest first. The last two reach along the whole row. */
export const heroList: readonly TrapHero[] = [
  hero(1001, 10, 30, 80, 2),
  hero(1007, 20, 40, 80, 2),
  hero(1006, 30, 40, 700, 1.6),
  hero(1009, 40, 50, 700, 1.4),
];

interface TrapLevel {
  /** Monsters of each wave. */
  waveSizes: readonly number[];
  /** Seconds before each wave. */
  waveWaits: readonly number[];
  /** Seconds from one monster to the next. */
  spawnGap: number;
  /** Energy at the start. */
  baseCost: number;
}

/** From level 1 on. */
export const levelTable: readonly TrapLevel[] = [
  { waveSizes: [1, 2, 3], waveWaits: [2, 5, 5], spawnGap: 1.5, baseCost: 50 },
  { waveSizes: [2, 3, 4], waveWaits: [2, 5, 5], spawnGap: 1.5, baseCost: 60 },
  { waveSizes: [3, 4, 5], waveWaits: [2, 5, 5], spawnGap: 1, baseCost: 75 },
];

export interface PathPoint extends PointLike {
  /** From the top; 0 for a place off the rows. */
  row: number;
  /** In a gate: from one to the next nobody sees the monster. */
  isHide?: boolean;
}

/** From the entrance to the treasure. */
export const pathPoints: readonly PathPoint[] = [
  { x: -406, y: 291, row: 1 },
  { x: 284, y: 291, row: 1, isHide: true },
  { x: 284, y: 79, row: 2, isHide: true },
  { x: -182, y: 79, row: 2 },
  { x: -319, y: -130, row: 3 },
  { x: 239, y: -130, row: 3 },
  { x: 319, y: -354, row: 4 },
  { x: -319, y: -354, row: 4 },
];

/** Where heroes can stand, on a grid of four columns. */
export const slotPoints: readonly PointLike[] = [1, 3, 4, 6, 9, 11].map(cell => ({
  x: (cell % 4) * 130 - 170,
  y: 90 - 220 * Math.floor(cell / 4),
}));

/** The point towards which a monster turns back: that of its row which lies behind it. Nothing between two rows. */
export function pointBehind({ x, y }: PointLike): number | undefined {
  const index = pathPoints.findLastIndex(point => point.y === y && (point.row % 2 ? point.x <= x : point.x >= x));
  return index < 0 ? undefined : index;
}

/** Half the height of a row. */
const LANE = 40;

/** Whom a hero strikes: the nearest one on its row, and of two as near the one that came later. */
export function nearestInReach<T extends PointLike>(
  hero: PointLike,
  range: number,
  monsters: readonly T[],
): T | undefined {
  let found: T | undefined;
  let best = range;
  for (const monster of [...monsters].reverse()) {
    const distance = Math.abs(monster.x - hero.x);
    if (Math.abs(monster.y - hero.y) >= LANE || distance > best || (found && distance === best)) continue;
    found = monster;
    best = distance;
  }
  return found;
}
