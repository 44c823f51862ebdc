import type { Exchange, ExchangeData, ExchangeOffer, ExchangeTab } from '../../../src/activity/purchase/goods/exchange';
import type { GoodsClaim, GoodsData, LimitedGoods } from '../../../src/activity/purchase/goods/limitedGoods';
import type {
  GiftShopConfig,
  GiftShopData,
  GiftTaken,
  RoundPackConfig,
  RoundPackData,
  TimedPack,
  TimedPackData,
} from '../../../src/activity/purchase/goods/packs';
import {
  giftOffers,
  marketOffers,
  messengerOffers,
  rareOffers,
  riverOffers,
  sampleTabs,
} from '../../../src/activity/purchase/goods/sampleOffers';
import {
  dailyPacks,
  festivalPacks,
  monthlyPacks,
  monthPacks,
  roundPacks,
  shopGifts,
  supplyPacks,
  weeklyPacks,
  weekPacks,
} from '../../../src/activity/purchase/goods/samplePacks';
import { heroShowcase, skinShowcase } from '../../../src/activity/purchase/goods/sampleShowcase';
import { EATYE } from '../../../src/data/EATYE';
import { DAY, now } from '../../clock';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { offer, period } from './activity';
import { Taken, type TakenIn, thisMonth, thisRound, thisWeek, today } from './Taken';

interface ShopOptions {
  /** How long what was taken counts. */
  within?: TakenIn;
  baseId?: number;
}

/**
 * A shop whose packs can be had a few times, until the activity begins anew or within a day, week or month:
 *
 *     goodsShop(EATYE.Act8006, weeklyPacks, { within: thisWeek, baseId: EATYE.Act6 });
 */
export function goodsShop(
  id: number,
  packs: readonly LimitedGoods[],
  { within = thisRound, baseId }: ShopOptions = {},
): void {
  /** Of a gift, or of what was paid for. */
  const take = (player: Player, code: number, isPaid: boolean) => {
    const pack = packs.find(([id]) => id === code);
    if (!pack) return undefined;
    const [, goodsId, rewards, limit] = pack;
    return goodsId > 0 === isPaid && within(player).takeUpTo(limit, id, code) ? rewards : undefined;
  };
  offer<readonly LimitedGoods[], GoodsData, GoodsClaim>(id, {
    config: packs,
    baseId,
    dataOf: player => ({ giftL: timesIn(within(player), id) }),
    buy: (player, code) => take(player, code, true),
    act(player, { code }) {
      const things = take(player, code, false);
      return things && { reward: give(player, things) };
    },
  });
}

const timesIn = (taken: Taken, id: number) => [...taken.in(id)].map(([code, times]) => ({ code, times }));

/** Things for other things. With `tabs`, these hold the offers. */
function exchangeShop(
  id: number,
  offers: readonly ExchangeOffer[],
  { within = thisRound, baseId, tabs }: ShopOptions & { tabs?: readonly ExchangeTab[] } = {},
): void {
  offer<readonly ExchangeOffer[] | readonly ExchangeTab[], ExchangeData, Exchange>(id, {
    config: tabs ?? offers,
    baseId,
    dataOf: player => ({ received: timesIn(within(player), id) }),
    act(player, { id: code, num }) {
      const [, rewards, costs, limit] = offers.find(([id]) => id === code) ?? [0, [], [], 0];
      const taken = within(player);
      if (!(num > 0) || taken.times(id, code) + num > limit) return undefined;
      const cost = charge(player, costs, num);
      if (!cost) return undefined;
      taken.add(id, code, num);
      return { cost, reward: give(player, rewards, num) };
    },
  });
}

goodsShop(EATYE.Act6, dailyPacks, { within: today });
goodsShop(EATYE.Act8006, weeklyPacks, { within: thisWeek, baseId: EATYE.Act6 });
goodsShop(EATYE.Act9006, monthlyPacks, { within: thisMonth, baseId: EATYE.Act6 });
goodsShop(EATYE.Act41, festivalPacks);
goodsShop(EATYE.Act1041, festivalPacks, { baseId: EATYE.Act41 });
goodsShop(EATYE.Act7006, supplyPacks, { baseId: EATYE.Act6 });

exchangeShop(EATYE.Act88, giftOffers, { within: today });
exchangeShop(EATYE.Act122, marketOffers);
exchangeShop(EATYE.Act1122, messengerOffers, { baseId: EATYE.Act122 });
exchangeShop(EATYE.Act29, rareOffers);
exchangeShop(EATYE.Act2122, marketOffers);
exchangeShop(EATYE.Act28, riverOffers);
exchangeShop(EATYE.Act3028, riverOffers, { baseId: EATYE.Act28 });
exchangeShop(
  EATYE.Act38,
  sampleTabs.flatMap(([offers]) => offers),
  { tabs: sampleTabs },
);
exchangeShop(EATYE.Act43, rareOffers);
exchangeShop(EATYE.Act1043, rareOffers, { baseId: EATYE.Act43 });
exchangeShop(EATYE.Act2043, rareOffers, { baseId: EATYE.Act43 });

const timedPacks = (id: number, packs: readonly TimedPack[], within: TakenIn) =>
  offer<readonly TimedPack[], TimedPackData>(id, {
    config: packs,
    dataOf: player => ({ received: timesIn(within(player), id) }),
    buy(player, code) {
      const [, rewards, limit] = packs.find(pack => pack[4] === code) ?? [0, undefined, 0];
      return within(player).takeUpTo(limit, id, code) ? rewards : undefined;
    },
  });

timedPacks(EATYE.Act85, weekPacks, thisWeek);
timedPacks(EATYE.Act86, monthPacks, thisMonth);

const [roundDays, rounds] = roundPacks;
const round = () => Math.ceil((now() - period().startDt) / (roundDays * DAY));
class TakenInRound extends Taken {}
const ofRound = (player: Player) => player.during(period().startDt + round(), TakenInRound);

offer<RoundPackConfig, RoundPackData>(EATYE.Act70, {
  config: roundPacks,
  dataOf: player => ({ received: [...ofRound(player).in(EATYE.Act70)].map(([id, num]) => ({ id, num })) }),
  buy(player, goodsId) {
    const [, packs = []] = rounds.find(([number]) => number === round()) ?? [];
    const [, rewards, limit] = packs.find(([id]) => id === goodsId) ?? [0, undefined, 0];
    return ofRound(player).takeUpTo(limit, EATYE.Act70, goodsId) ? rewards : undefined;
  },
});

const findGift = (id: number) => shopGifts.find(gift => gift.id === id);

offer<GiftShopConfig, GiftShopData, GiftTaken>(EATYE.Act369, {
  config: { gifts: shopGifts },
  dataOf: player => ({ giftMap: [...today(player).in(EATYE.Act369)].map(([id, num]) => ({ id, num })) }),
  buy(player, id) {
    const { goodsId, limitNum, rewards } = findGift(id) ?? { limitNum: 0 };
    return goodsId && today(player).takeUpTo(limitNum, EATYE.Act369, id) ? rewards : undefined;
  },
  act(player, { id }) {
    const { goodsId, limitNum, costs = [], rewards = [] } = findGift(id) ?? { limitNum: 0 };
    if (goodsId || today(player).times(EATYE.Act369, id) >= limitNum) return undefined;
    const cost = charge(player, costs);
    if (!cost) return undefined;
    today(player).add(EATYE.Act369, id);
    return { cost, reward: give(player, rewards) };
  },
});

goodsShop(EATYE.Act38006, heroShowcase);
goodsShop(EATYE.Act44006, skinShowcase.slice(0, 2));
goodsShop(EATYE.Act46006, skinShowcase);
