/*
 * Counts what a player pays and hands out rewards for it in three activities: by total amount, by
 * amount within a round of days, and by the number of days with a payment. The deed handler at the
 * end feeds all three, and the offers read those totals when a claim comes. Totals for rounds are
 * kept apart from the others in StageCharges. Claims are remembered in the charges themselves or
 * in thisRound, depending on the activity.
 */
import {
  type ChargeClaim,
  type ChargeDayClaim,
  type ChargeDaysConfig,
  type ChargeDaysData,
  type ChargeGiftConfig,
  type ChargeGiftData,
  type ChargeStageConfig,
  type ChargeStageData,
  shownGoals,
} from '../../../src/activity/purchase/card/charges';
import { chargeDays, chargeGifts, chargeStages } from '../../../src/activity/purchase/card/sampleCharges';
import { EATYE } from '../../../src/data/EATYE';
import { DAY, now, today } from '../../clock';
import { Deed, onDeed } from '../deeds';
import type { Player } from '../server/Player';
import { give } from '../things';
import { inPeriod, offer, period, tellData } from './activity';
import { thisRound } from './Taken';

/** What a player has paid, and claimed for it. */
class Charges {
  amount = 0;
  readonly days = new Set<number>();
  readonly claimed = new Set<number>();
}

/**
 * A class of its own, so that round totals are asked for separately from those in Charges.
 */
class StageCharges extends Charges {}

const charges = (player: Player) => inPeriod(player, Charges);

/**
 * With rounds of 7 days, say, a moment 7.5 days after the start gives floor(1.07) + 1, which is
 * round 2.
 */
const [stageDays, rounds] = chargeStages;
/** 1 is the first. */
const roundNo = () => Math.floor((now() - period().startDt) / (stageDays * DAY)) + 1;
/**
 * The key contains the round number, so it changes as soon as the next round begins.
 */
const stageCharges = (player: Player) => player.during(period().startDt + roundNo(), StageCharges);

const { Act130, Act52, Act7 } = EATYE;
const [gifts, tiers] = chargeGifts;

offer<ChargeGiftConfig, ChargeGiftData, ChargeClaim>(Act130, {
  config: chargeGifts,
  dataOf(player) {
    const { amount, claimed } = charges(player);
    return { giftBuys: [...thisRound(player).in(Act130)], amount, claimedTiers: [...claimed] };
  },
  buy(player, code) {
    // An unknown code falls back to a limit of 0 and no rewards, so the purchase brings nothing.
    const [, , rewards, limit] = gifts.find(([id]) => id === code) ?? [0, 0, undefined, 0];
    return thisRound(player).takeUpTo(limit, Act130, code) ? rewards : undefined;
  },
  act(player, { id }) {
    const { amount, claimed } = charges(player);
    // A tier has no separate id: the amount it needs is what the claim names.
    const tier = tiers.find(([needed]) => needed === id);
    if (!tier || amount < id || claimed.has(id)) return undefined;
    claimed.add(id);
    return { reward: give(player, tier[1]) };
  },
});

offer<ChargeStageConfig, ChargeStageData, ChargeClaim>(Act52, {
  config: chargeStages,
  dataOf(player) {
    const { amount, claimed } = stageCharges(player);
    return { amount, received: JSON.stringify([...claimed]), roundNo: roundNo() };
  },
  act(player, { id }) {
    const { amount, claimed } = stageCharges(player);
    const goals = rounds.find(([round]) => round === roundNo())?.[1] ?? [];
    // Looks only among the goals shown at present, so one that is still hidden can't be claimed
    // even if the amount suffices.
    const goal = shownGoals(goals, [...claimed]).find(([goalId]) => goalId === id);
    if (!goal || amount < goal[1] || claimed.has(id)) return undefined;
    claimed.add(id);
    return { reward: give(player, goal[2]) };
  },
});

offer<ChargeDaysConfig, ChargeDaysData, ChargeDayClaim>(Act7, {
  config: chargeDays,
  dataOf: player => ({ day: charges(player).days.size, received: [...thisRound(player).in(Act7).keys()] }),
  act(player, { code }) {
    const row = chargeDays[1].find(([id]) => id === code);
    // Taking comes last because it also records the claim; a claim made too early must not use it
    // up.
    if (!row || charges(player).days.size < row[1] || !thisRound(player).takeUpTo(1, Act7, code)) return undefined;
    return { reward: give(player, row[2]) };
  },
});

onDeed((player, deed, yuan) => {
  if (deed !== Deed.MoneyPaid) return;
  charges(player).amount += yuan;
  // Two payments on one day count as one day, since this is a set.
  charges(player).days.add(today());
  stageCharges(player).amount += yuan;
  for (const id of [Act130, Act52, Act7]) tellData(id, player);
});
