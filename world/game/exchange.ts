/*
 * Sells gold for diamonds in draws, with a few free ones a day. `DrawsToday` counts the day's
 * draws, while `Luck` counts on over the days, so the row of multiples goes on where the last draw
 * stopped.
 */
import { ExchangeMsg } from '../../src/activity/draw/ExchangeMsg';
import type { Thing } from '../../src/bag/item/ItemTable';
import { CurrencyType } from '../../src/core/enums/CurrencyType';
import { EntityType } from '../../src/data/EntityType';
import { Deed, did } from './deeds';
import { answers } from './server/answers';
import { charge, give } from './things';

/** Draws at once. */
const MOST = 10;
/** For each draw that isn't free. */
const PRICE: Thing = [EntityType.Currency, CurrencyType.Diamond, 20];
/** Of `CurrencyType.Gold`. */
const YIELD = 10_000;
/** How many times the usual yield, one draw after the other. */
const luck = [1, 2, 1, 1, 5];
const REFUSED = { err: 1 };

class DrawsToday {
  freeCount = 2;
  usedCount = 0;
}

class Luck {
  draws = 0;
}

export const exchange = answers(ExchangeMsg, {
  drawInfo: (_request, player) => ({ info: player.today(DrawsToday) }),
  draw({ count }, player) {
    const info = player.today(DrawsToday);
    const past = player.get(Luck);
    if (count < 1 || count > MOST) return REFUSED;
    // Only a single draw can be free. Ten at once cost the full price, even with free draws left.
    const isFree = count === 1 && info.freeCount > 0;
    const cost = charge(player, isFree ? [] : [PRICE], count);
    if (!cost) return REFUSED;
    if (isFree) info.freeCount--;
    else info.usedCount += count;
    did(player, Deed.LuckyDrawn, count);

    const tiers = Array.from({ length: count }, () => {
      // The multiples follow a fixed cycle, not chance. After 3 past draws, three more give 1, 5
      // and 1, together 70,000 gold.
      const multiple = luck[past.draws++ % luck.length]!;
      const prize = { kind: EntityType.Currency, code: CurrencyType.Gold, num: multiple * YIELD };
      return { multiple, prizes: [prize] };
    });
    // The gold is given as one sum, while `tierText` lists each draw by itself.
    const num = tiers.reduce((sum, { prizes }) => sum + prizes[0]!.num, 0);
    return {
      reward: give(player, [[EntityType.Currency, CurrencyType.Gold, num]]),
      cost,
      tierText: JSON.stringify(tiers),
      info,
    };
  },
});
