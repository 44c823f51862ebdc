/*
 * Offers two activities: a group purchase whose price and gifts depend on how many have joined,
 * and a giving of gifts that opens a small shop. In the first, the number of joined players comes
 * from the clock alone, and thisRound counts what was bought. In the second, a Giving keeps the
 * last gift, the free gives and the purchases; giftingData turns it into slots, and sellPack sells
 * from the same data that the player is shown.
 */
import {
  type GiftingAction,
  type GiftingConfig,
  type GiftingData,
  goodsIn,
  packRows,
} from '../../../src/activity/purchase/gifting/gifting';
import {
  type GroupBuyConfig,
  type GroupBuyData,
  type GroupPurchase,
  type MemberHead,
  mainPrice,
} from '../../../src/activity/purchase/gifting/groupBuy';
import { sampleGifting } from '../../../src/activity/purchase/gifting/sampleGifting';
import { sampleGroupBuy } from '../../../src/activity/purchase/gifting/sampleGroupBuy';
import { EATYE } from '../../../src/data/EATYE';
import { now } from '../../clock';
import { neighbours, playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer, period } from './activity';
import { thisRound } from './Taken';

const headOf = (roleId: number): MemberHead => {
  const { name, avatar } = playerOf(roleId).get(PlayerRole).info;
  return { roleId, name, avatar };
};

/** Somebody joins every other hour. */
const joined = () => Math.floor((now() - period().startDt) / 7200);

const [mainGift, groupGifts] = sampleGroupBuy;
const unlockedGift = (code: number) => groupGifts.find(([id, , , , players]) => id === code && players <= joined());

/** What is sold for things. */
function saleOf({ oper, code }: GroupPurchase) {
  // The main gift and the group gifts are counted under the same activity, so their ids must
  // differ or they would use up each other's limit.
  if (oper === 1) {
    const [id, , rewards, limit] = mainGift;
    return { id, rewards, limit, costs: [mainPrice(mainGift, joined())] };
  }
  const gift = unlockedGift(code);
  // A gift with a goods id is left to `buy`; the others are sold here for things.
  if (!gift || gift[1]) return undefined;
  const [id, , rewards, limit, , costs] = gift;
  return { id, rewards, limit, costs };
}

offer<GroupBuyConfig, GroupBuyData, GroupPurchase>(EATYE.Act342, {
  config: sampleGroupBuy,
  dataOf: player => ({
    groupCount: joined(),
    memberHeads: neighbours.slice(0, joined()).map(headOf),
    received: Object.fromEntries(thisRound(player).in(EATYE.Act342)),
  }),
  buy(player, code) {
    // For a locked or unknown gift the goods id is 0, so the test below stops before anything is
    // counted as taken.
    const [, goodsId, rewards, limit] = unlockedGift(code) ?? [0, 0, [], 0];
    return goodsId && thisRound(player).takeUpTo(limit, EATYE.Act342, code) ? rewards : undefined;
  },
  act(player, purchase) {
    const sale = saleOf(purchase);
    // The limit is looked at before the charge, and the purchase is counted only after it, so a
    // refusal leaves both as they were.
    if (!sale || thisRound(player).times(EATYE.Act342, sale.id) >= sale.limit) return undefined;
    const cost = charge(player, sale.costs);
    if (!cost) return undefined;
    thisRound(player).add(EATYE.Act342, sale.id);
    return { cost, reward: give(player, sale.rewards) };
  },
});

/** What the player has given, and has bought since in the shop that it opened. */
class Giving {
  /**
   * Before anything is given, the slots of gift 1 are the open ones.
   */
  giftId = 1;
  times = 0;
  freeGives = 0;
  bought = new Map<number, number>();

  /** Every third gift can be given once more for nothing. */
  add(giftId: number, isFree: boolean): void {
    this.giftId = giftId;
    this.times++;
    // A free give counts in `times` but earns nothing. Three paid ones bring a free one; if that
    // is used as the fourth, the fifth and sixth, both paid, bring the next.
    if (isFree) this.freeGives--;
    else if (this.times % 3 === 0) this.freeGives++;
    // Each give opens a new shop, so the purchases of the old one no longer count.
    this.bought = new Map();
  }
}

const givingOf = (player: Player) => inPeriod(player, Giving);
const [[giftSlots, , gifts]] = sampleGifting;
const lastBuyers = neighbours.slice(4, 10);
const prizes = [...goodsIn(sampleGifting, 3), ...goodsIn(sampleGifting, 4)];

function giftingData(player: Player): GiftingData {
  const { giftId, times, freeGives, bought } = givingOf(player);
  const open = giftSlots.filter(([, , gift]) => gift === giftId);
  return {
    giftId,
    freeGives,
    slots: open.map(([slotId, poolId]) => {
      // What a slot holds moves on with each give and stays the same while the player buys. Slot 2
      // after 5 gives, with 4 goods in its pool, shows index 7 % 4 = 3.
      const pool = goodsIn(sampleGifting, poolId);
      return { slotId, id: pool[(slotId + times) % pool.length]![0], num: bought.get(slotId) ?? 0 };
    }),
    buyLog: lastBuyers.map((id, i) => [headOf(id).name ?? '', prizes[i % prizes.length]![2]]),
    memberHeads: lastBuyers.map(headOf),
  };
}

function sellPack(player: Player, slotId: number) {
  // The row is built anew from the player's present data, so the price and what is left of the
  // limit don't come from the request.
  const pack = packRows(sampleGifting, giftingData(player)).find(row => row.slotId === slotId);
  const cost = pack && pack.limitNum > 0 && charge(player, pack.cost);
  if (!cost) return undefined;
  const { bought } = givingOf(player);
  bought.set(slotId, (bought.get(slotId) ?? 0) + 1);
  return { cost, reward: give(player, pack.rewardItem) };
}

offer<GiftingConfig, GiftingData, GiftingAction>(EATYE.Act344, {
  config: sampleGifting,
  dataOf: giftingData,
  act(player, action) {
    if (action.oper === 1) return sellPack(player, action.slotId);
    const { giftId, giveType } = action;
    const giving = givingOf(player);
    const [, price, item] = gifts.find(([id]) => id === giftId) ?? [];
    if (!price || !item) return undefined;
    // A free give must repeat the last gift; for another one the player has to pay.
    const isFree = !giveType && giving.freeGives > 0 && giftId === giving.giftId;
    if (!giveType && !isFree) return undefined;
    // The empty object stands for a free give: it is truthy, so it passes the test below, unlike a
    // charge that failed.
    const cost = isFree ? {} : charge(player, giveType === 2 ? item : price);
    if (!cost) return undefined;
    giving.add(giftId, isFree);
    return { cost };
  },
});
