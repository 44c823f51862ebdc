import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';

/** Of the activity. No server has given it one yet. */
export const LEVEL_FLOOR_DRAW = 90_002;

export type FloorPrize = readonly [
  id: number,
  /** Only the first thing is shown. */
  rewards: readonly Thing[],
  reserved: unknown,
  /** 1 and 2 are rare, and shine. */
  type: number,
];

export interface LevelFloorConfig {
  levelFloors: readonly {
    /** Of the level that has this floor. After the last one the first comes again. */
    id: number;
    /** Of the floor; 1 is the lowest. */
    layers: number;
    rewards: readonly FloorPrize[];
  }[];
  t_const: {
    /** Of the item that a draw costs. */
    drawItem: number;
  };
}

export interface LevelFloorData {
  levels?: number;
  /** The floor on which the player is. */
  layers?: number;
  /** The prizes that have been drawn on this level. */
  gotIds?: readonly number[];
}

/** Comes with the answer to a draw. */
export interface LevelFloorResult extends LevelFloorData {
  newIds?: readonly number[];
}

export enum LevelStep {
  Climb = 1,
  Draw = 2,
}

export type LevelFloorAction = { id: LevelStep.Draw; count: number } | { id: LevelStep.Climb };

export interface LevelFloor {
  floor: number;
  prizes: readonly FloorPrize[];
}

/** The floors of a level, the lowest first. No prize is there twice. */
export function floorsOf({ levelFloors }: LevelFloorConfig, level = 1): LevelFloor[] {
  const layouts = new Set(levelFloors.map(({ id }) => id));
  const layout = ((level - 1) % layouts.size) + 1;
  const seen = new Set<number>();
  const isNew = ([id]: FloorPrize) => !seen.has(id) && Boolean(seen.add(id));
  return levelFloors
    .filter(({ id }) => id === layout)
    .map(({ layers, rewards }) => ({ floor: layers, prizes: rewards.filter(isNew) }));
}

/** The grand prize has been drawn, and the way to the next level is open. */
export function isLevelDone(config: LevelFloorConfig, { levels, gotIds }: LevelFloorData): boolean {
  const grand = floorsOf(config, levels).at(-1)?.prizes[0];
  return grand !== undefined && listOf(gotIds).includes(grand[0]);
}
