import {
  type GroupBuyConfig,
  type GroupBuyData,
  type GroupPurchase,
  type MemberHead,
  mainPrice,
} from '../../../src/activity/purchase/gifting/groupBuy';
import { sampleGroupBuy } from '../../../src/activity/purchase/gifting/sampleGroupBuy';
import { EATYE } from '../../../src/data/EATYE';
import { now } from '../../clock';
import { offer, period } from '../activity';
import { neighbours, playerOf } from '../neighbours';
import { PlayerRole } from '../role';
import { charge, give } from '../things';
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
  if (oper === 1) {
    const [id, , rewards, limit] = mainGift;
    return { id, rewards, limit, costs: [mainPrice(mainGift, joined())] };
  }
  const gift = unlockedGift(code);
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
    const [, goodsId, rewards, limit] = unlockedGift(code) ?? [0, 0, [], 0];
    return goodsId && thisRound(player).takeUpTo(limit, EATYE.Act342, code) ? rewards : undefined;
  },
  act(player, purchase) {
    const sale = saleOf(purchase);
    if (!sale || thisRound(player).times(EATYE.Act342, sale.id) >= sale.limit) return undefined;
    const cost = charge(player, sale.costs);
    if (!cost) return undefined;
    thisRound(player).add(EATYE.Act342, sale.id);
    return { cost, reward: give(player, sale.rewards) };
  },
});
