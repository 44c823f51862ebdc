import type { GoodsClaim, GoodsData, LimitedGoods } from '../../../src/activity/purchase/goods/limitedGoods';
import {
  dailyPacks,
  festivalPacks,
  monthlyPacks,
  supplyPacks,
  weeklyPacks,
} from '../../../src/activity/purchase/goods/samplePacks';
import { EATYE } from '../../../src/data/EATYE';
import { offer } from '../activity';
import type { Player } from '../server/Player';
import { give } from '../things';
import { type TakenIn, thisMonth, thisRound, thisWeek, today } from './Taken';

/**
 * A shop whose packs can be had a few times, until the activity begins anew or within a day, week or month:
 *
 *     goodsShop(EATYE.Act8006, weeklyPacks, { within: thisWeek, baseId: EATYE.Act6 });
 */
export function goodsShop(
  id: number,
  packs: readonly LimitedGoods[],
  { within = thisRound, baseId }: { within?: TakenIn; baseId?: number } = {},
): void {
  /** Of a gift, or of what was paid for. */
  const take = (player: Player, code: number, isPaid: boolean) => {
    const pack = packs.find(([id]) => id === code);
    if (!pack) return undefined;
    const [, goodsId, rewards, limit] = pack;
    if (goodsId > 0 !== isPaid || within(player).times(id, code) >= limit) return undefined;
    within(player).add(id, code);
    return rewards;
  };
  offer<readonly LimitedGoods[], GoodsData, GoodsClaim>(id, {
    config: packs,
    baseId,
    dataOf: player => ({ giftL: [...within(player).in(id)].map(([code, times]) => ({ code, times })) }),
    buy: (player, code) => take(player, code, true),
    act(player, { code }) {
      const things = take(player, code, false);
      return things && { reward: give(player, things) };
    },
  });
}

goodsShop(EATYE.Act6, dailyPacks, { within: today });
goodsShop(EATYE.Act8006, weeklyPacks, { within: thisWeek, baseId: EATYE.Act6 });
goodsShop(EATYE.Act9006, monthlyPacks, { within: thisMonth, baseId: EATYE.Act6 });
goodsShop(EATYE.Act41, festivalPacks);
goodsShop(EATYE.Act1041, festivalPacks, { baseId: EATYE.Act41 });
goodsShop(EATYE.Act7006, supplyPacks, { baseId: EATYE.Act6 });
