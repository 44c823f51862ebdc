import type {
  DayCardConfig,
  DayCardData,
  PrivilegeCardConfig,
  PrivilegeCardData,
} from '../../../src/activity/purchase/card/cards';
import type { FreeGiftClaim, FreeGiftConfig, FreeGiftData } from '../../../src/activity/purchase/card/freeGifts';
import {
  caveCard,
  dailyGift,
  monthCard,
  privilegeCard,
  riverCard,
  weekCard,
} from '../../../src/activity/purchase/card/sampleCards';
import { dailyGifts } from '../../../src/activity/purchase/card/sampleFreeGifts';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import { VipLevelTable } from '../../../src/player/vip/vipTables';
import { now } from '../../clock';
import { thingsIn } from '../../tables/filled';
import { addAttempts } from '../dungeon/cave';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';
import { give } from '../things';
import { offer } from './activity';
import { PlayerCards } from './PlayerCards';
import { today } from './Taken';

const isClaimed = (id: number, player: Player) => today(player).times(id, 0) > 0;

const claim = (id: number, player: Player, things: readonly Thing[]) =>
  today(player).takeUpTo(1, id, 0) ? { reward: give(player, things) } : undefined;

/** For some days; who has it can buy the next one when it is over. */
function dayCard(id: number, config: DayCardConfig): void {
  const [, days, rewards, daily, idleTime = 0, idleRate = 0, attempts = 0, factor = 0] = config;
  offer<DayCardConfig, DayCardData>(id, {
    config,
    dataOf: player => ({
      buyDt: player.get(PlayerCards).boughtAt(id),
      giftDt: isClaimed(id, player) ? now() : undefined,
    }),
    buy(player) {
      const cards = player.get(PlayerCards);
      if (cards.isActive(id)) return undefined;
      if (attempts) addAttempts(player, attempts);
      cards.add(id, days, { idleTime, idleRate, attempts, factor });
      return rewards;
    },
    act: player => (player.get(PlayerCards).isActive(id) ? claim(id, player, daily) : undefined),
  });
}

dayCard(EATYE.Act9, monthCard);
dayCard(EATYE.Act1009, weekCard);
dayCard(EATYE.Act1109, riverCard);
dayCard(EATYE.Act2009, caveCard);

const { Act92, Act1092, Act366 } = EATYE;
const [, rewards, idleTime, idleRate, daily] = privilegeCard;

offer<PrivilegeCardConfig, PrivilegeCardData>(Act92, {
  config: privilegeCard,
  dataOf: player => ({ isBuy: player.get(PlayerCards).isActive(Act92), isGift: isClaimed(Act92, player) }),
  buy(player) {
    const cards = player.get(PlayerCards);
    if (cards.isActive(Act92)) return undefined;
    cards.add(Act92, undefined, { idleTime, idleRate });
    return rewards;
  },
  act(player) {
    const { vipLevel } = player.get(PlayerRole).vip;
    const ingots = thingsIn(VipLevelTable, vipLevel || 1, 'rewards2'); // `daily` names those of the first level
    return player.get(PlayerCards).isActive(Act92) ? claim(Act92, player, [...ingots, ...daily.slice(1)]) : undefined;
  },
});

offer<PrivilegeCardConfig, PrivilegeCardData>(Act1092, {
  config: dailyGift,
  dataOf: player => ({ isGift: isClaimed(Act1092, player) }),
  act: player => claim(Act1092, player, dailyGift[4]),
});

// One gift a day for everybody; a special one makes others free for a week.
const FREE_DAYS = 7;
const { specialId, freeIds } = dailyGifts.t_const;
const giftOf = (id: number) => dailyGifts.t_gifts.find(({ g_id }) => g_id === id);

offer<FreeGiftConfig, FreeGiftData, FreeGiftClaim>(Act366, {
  config: dailyGifts,
  dataOf: player => ({
    giftMap: [...today(player).in(Act366).keys()],
    freeDays: player.get(PlayerCards).daysLeft(Act366),
  }),
  buy(player, code) {
    const cards = player.get(PlayerCards);
    const gift = giftOf(code);
    if (!gift?.s_id || (code === specialId && cards.isActive(Act366))) return undefined;
    if (code === specialId) cards.add(Act366, FREE_DAYS);
    else if (!today(player).takeUpTo(1, Act366, code)) return undefined;
    return gift.rewards;
  },
  act(player, { giftId }) {
    const gift = giftOf(giftId);
    const isFree = gift && (!gift.s_id || (freeIds.includes(giftId) && player.get(PlayerCards).isActive(Act366)));
    return isFree && today(player).takeUpTo(1, Act366, giftId) ? { reward: give(player, gift.rewards) } : undefined;
  },
});
