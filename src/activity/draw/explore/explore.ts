import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';

/** Of both only the first thing counts. */
export interface Prize {
  rewards: readonly Thing[];
}

/** There are only so many of it. */
export interface LimitedPrize extends Prize {
  index: number;
  name: '稀有' | '限定';
  count: number;
}

export interface ExploreConfig {
  t_const: {
    /** The heroes that stand around as monsters. */
    creepid: readonly number[];
    cost: readonly Thing[];
    /** After the most of them something limited comes for certain. */
    guaranteeTimes: readonly number[];
  };
  limitPool: readonly LimitedPrize[];
  rewardPool: readonly Prize[];
}

export interface ExploreData {
  /** Since something limited has come. */
  count?: number;
  limitGot?: readonly (readonly [index: number, times: number])[];
}

export interface Explore {
  num: number;
}

/** How many the player can still win. */
export function leftOf({ index, count }: LimitedPrize, { limitGot }: ExploreData): number {
  const [, won = 0] = listOf(limitGot).find(([limited]) => limited === index) ?? [];
  return count - won;
}

/** Nothing when there is nothing limited left. */
export function guaranteeText({ t_const, limitPool }: ExploreConfig, data: ExploreData): string {
  if (!limitPool.some(prize => leftOf(prize, data) > 0)) return '';
  const { count = 0 } = data;
  const left = Math.max(...t_const.guaranteeTimes) - count;
  return `${count ? '再探索' : '探索'}${left}次必得限定或稀有奖励`;
}
