type Pair = readonly [number, number];

/** Places, ways and speeds count in widths of the goal: see `ShootGame`. */
export type ShootLevel = readonly [
  reserved: unknown,
  ball: Pair,
  /** Of the ground from which the player can shoot. */
  width: number,
  /** Three rows. Each place is free, 0, or has a defender of one of the `blockerStyles`. */
  blockers: readonly (readonly number[])[],
  /** Between which shares of the goal the keeper walks, and how fast. */
  keeper: readonly [way: Pair, speed: number],
  wind: Pair,
];

export type ShootConfig = readonly [
  /** The last level that can be played. */
  levels: number,
  reserved1: unknown,
  reserved2: unknown,
  game: readonly [rules: readonly (readonly [text: string])[], levels: readonly ShootLevel[]],
];

/** What a run sends when it is over: its goals. */
export interface ShootScore {
  points: number;
}

/** Shots that a run has at most, if all go in. */
export const SHOTS = 5;
