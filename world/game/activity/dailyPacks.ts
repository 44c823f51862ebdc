/*
 * Sells packs and deals that depend on the day of the activity. A dailyPack is bought first and
 * then yields its parts through act, a deal hands over its rewards on purchase, and the last pack
 * counts by its own time of purchase. Whether something can be had is left to the state functions
 * shared with the client code, which get the player's data as dataOf shows it. Purchases and
 * claims go to thisRound, except for the last pack, which keeps them in FirstPack.
 */
import {
  type ClaimPackConfig,
  type ClaimPackData,
  type PackClaim,
  packDayState,
} from '../../../src/activity/purchase/daily/claimPack';
import { type DailyDeal, type DailyDealData, dealState } from '../../../src/activity/purchase/daily/dailyDeals';
import {
  type DailyGiftClaim,
  type DailyGiftConfig,
  type DailyGiftData,
  dayOfActivity,
  giftState,
} from '../../../src/activity/purchase/daily/dailyGifts';
import { sampleClaimPack } from '../../../src/activity/purchase/daily/sampleClaimPack';
import { sampleDeals } from '../../../src/activity/purchase/daily/sampleDeals';
import { dailyGift, festivalDailyGift, largeDailyGift } from '../../../src/activity/purchase/daily/sampleGifts';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { now } from '../../clock';
import type { Player } from '../server/Player';
import { give } from '../things';
import { offer, period } from './activity';
import { FirstPack } from './FirstPack';
import { thisRound } from './Taken';

/**
 * Worked out anew at each call, so that the day moves on while the server runs.
 */
const activityDay = () => dayOfActivity(period().startDt, now());

/** Among the days that the player has taken, the purchase itself. */
const PURCHASE = 0;

/** A pack that is bought once, and each day the player takes a part of it. */
function dailyPack(id: number, config: DailyGiftConfig): void {
  const [, days] = config;
  const dataOf = (player: Player): DailyGiftData => {
    // Purchase and claimed days share one set of rows, so no day in the config may have the number
    // 0.
    const taken = [...thisRound(player).in(id).keys()];
    return { isBuy: taken.includes(PURCHASE), received: taken.filter(day => day !== PURCHASE) };
  };
  offer<DailyGiftConfig, DailyGiftData, DailyGiftClaim>(id, {
    config,
    dataOf,
    buy(player) {
      if (dataOf(player).isBuy) return undefined;
      thisRound(player).add(id, PURCHASE);
      // An empty list is a purchase that went through but brings nothing yet; undefined would
      // refuse it.
      return [];
    },
    act(player, { day }) {
      const rewards = days.find(([number]) => number === day)?.[1];
      // The day must exist in the config and be claimable now. The data passed in says whether the
      // pack is bought and which days are gone.
      if (!rewards || giftState(day, activityDay(), dataOf(player)) !== GoodsState.CANGET) return undefined;
      // Recorded under the day's number, so the next call to dataOf lists it as received.
      thisRound(player).add(id, day);
      return { reward: give(player, rewards) };
    },
  });
}

dailyPack(EATYE.Act31, dailyGift);
dailyPack(EATYE.Act7087, largeDailyGift);
dailyPack(EATYE.Act17031, festivalDailyGift);

// A deal each day.
const dealData = (player: Player): DailyDealData => ({ received: [...thisRound(player).in(EATYE.Act341).keys()] });

offer<readonly DailyDeal[], DailyDealData>(EATYE.Act341, {
  config: sampleDeals,
  dataOf: dealData,
  buy(player, code) {
    const deal = sampleDeals.find(([id]) => id === code);
    // The deal's rewards are returned by buy itself, so there is no act and the row recorded here
    // is the only trace of it.
    if (!deal || dealState(deal, activityDay(), dealData(player)) !== GoodsState.CANGET) return undefined;
    thisRound(player).add(EATYE.Act341, code);
    return deal[2];
  },
});

offer<ClaimPackConfig, ClaimPackData, PackClaim>(EATYE.Act345, {
  config: sampleClaimPack,
  dataOf: player => player.get(FirstPack).data,
  buy(player) {
    const pack = player.get(FirstPack);
    // The time of purchase doubles as the sign that the pack is bought.
    if (pack.boughtAt) return undefined;
    pack.boughtAt = now();
    return [];
  },
  act(player, { day }) {
    const pack = player.get(FirstPack);
    const rewards = sampleClaimPack[1].find(([number]) => number === day)?.[1];
    // Measured with the present time and the pack's own data, not with activityDay.
    if (!rewards || packDayState(day, now(), pack.data) !== GoodsState.CANGET) return undefined;
    pack.claimed.add(day);
    return { reward: give(player, rewards) };
  },
});
