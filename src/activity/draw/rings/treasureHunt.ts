import type { Thing } from '../../../bag/item/ItemTable';

/** Ten prizes on a ring, and a grand one in its middle. */
export type HuntConfig = readonly [
  /** The first one pays for a hunt. */
  cost: readonly Thing[],
  /** The last one is the grand prize. After so many hunts, 2 by default, its luck meter is full. */
  prizes: readonly (readonly [id: number, reserved: unknown, rewards: readonly Thing[], period?: number])[],
];

/** Only a ring. */
export interface RingHuntConfig {
  rewardPool: readonly { index: number; rewards: readonly Thing[] }[];
  t_const: { cost: readonly Thing[] };
}

export interface HuntData {
  /** Hunts that the luck meter has counted. */
  hTimes?: number;
}

/** Comes with the answer. */
export interface HuntResult extends HuntData {
  /** The ids of what was hit: one for each hunt. */
  bingo?: readonly number[];
}

interface Hunt {
  cost: Thing | undefined;
  /** The ring, and then the grand prize, if there is one. Only the first thing of each is shown. */
  prizes: readonly { id: number; thing: Thing | undefined }[];
  period: number;
}

/** The grand prize's place among the prizes. */
export const CENTRE = 10;

/** However it is configured. */
export function huntOf(config: HuntConfig | RingHuntConfig): Hunt {
  if ('rewardPool' in config) {
    const prizes = config.rewardPool.map(({ index, rewards: [thing] }) => ({ id: index, thing }));
    return { cost: config.t_const.cost[0], prizes, period: 0 };
  }
  const [[cost], rows] = config;
  return {
    cost,
    prizes: rows.map(([id, , [thing]]) => ({ id, thing })),
    period: rows[CENTRE]?.[3] || 2,
  };
}
