import type { Thing } from '../../../bag/item/ItemTable';

/** For a team of so many members. */
type Rate = readonly [members: number, reserved: unknown, percent: number];

export type TeamIdleConfig = readonly [
  /** What the time brings, and in how many seconds once. */
  rewards: readonly (readonly [prize: Thing, seconds: number])[],
  /** One for each size. */
  rates: readonly Rate[],
  /** Seconds after which no more comes together. */
  most: number,
  /** Seconds that it takes at least until something can be claimed. */
  least: number,
];

/** Server seconds of the last claim. */
export type TeamIdleData = number;

/** In percent. Who has no team counts as a team of one. */
export const idleRate = ([, rates]: TeamIdleConfig, members: number): number => rates[Math.max(members, 1) - 1]![2];
