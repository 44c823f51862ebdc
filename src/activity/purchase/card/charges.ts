import type { Thing } from '../../../bag/item/ItemTable';

// Rewards for what players pay. Amounts are yuan.

/** A pack that can be bought a few times. */
export type ChargeGift = readonly [id: number, goodsId: number, rewards: readonly Thing[], limit: number];
/** For so much in all. */
export type ChargeTier = readonly [amount: number, rewards: readonly Thing[]];

export type ChargeGiftConfig = readonly [gifts: readonly ChargeGift[], tiers: readonly ChargeTier[]];

export interface ChargeGiftData {
  giftBuys?: readonly (readonly [gift: number, times: number])[];
  amount?: number;
  /** By their amounts. */
  claimedTiers?: readonly number[];
}

/** Without an amount it is free. All of a stage has to be claimed before the next one shows. */
export type ChargeGoal = readonly [id: number, amount: number, rewards: readonly Thing[], stage?: number];

export type ChargeStageConfig = readonly [
  /** Of a round. */
  days: number,
  rounds: readonly (readonly [round: number, goals: readonly ChargeGoal[]])[],
];

export interface ChargeStageData {
  /** In this round. */
  amount?: number;
  /** JSON: the ids of goals. */
  received?: string;
  roundNo?: number;
}

/** A last goal that is alone in its stage stands with those before it. */
export function shownGoals(goals: readonly ChargeGoal[], claimed: readonly number[]): ChargeGoal[] {
  let shown: ChargeGoal[] = [];
  let reached = 1;
  for (const goal of goals) {
    const [, , , stage = 1] = goal;
    if (stage > reached) {
      if (!shown.every(([id]) => claimed.includes(id))) break;
      if (goal !== goals.at(-1)) shown = [];
      reached = stage;
    }
    shown.push(goal);
  }
  return shown;
}

/** For having paid something on so many days. */
export type ChargeDay = readonly [id: number, days: number, rewards: readonly Thing[]];

export type ChargeDaysConfig = readonly [reserved: unknown, rows: readonly ChargeDay[]];

export interface ChargeDaysData {
  day?: number;
  received?: readonly number[];
}

/** Of a tier, by its amount, or of a goal. */
export interface ChargeClaim {
  id: number;
}

export interface ChargeDayClaim {
  code: number;
}
