import { ExchangeMsg } from '../../src/activity/draw/ExchangeMsg';
import { CurrencyType } from '../../src/core/enums/CurrencyType';
import { EntityType } from '../../src/data/EntityType';
import { give } from './bag';
import { PlayerRole } from './role';
import { answers } from './server/answers';

/** Draws at once. */
const MOST = 10;
/** Of `CurrencyType.Diamond`, for each draw that isn't free. */
const PRICE = 20;
/** Of `CurrencyType.Gold`. */
const YIELD = 10_000;
/** How many times the usual yield, one draw after the other. */
const luck = [1, 2, 1, 1, 5];
const REFUSED = { err: 1 };

class Draws {
  info = { freeCount: 2, usedCount: 0 };
  total = 0;
}

export const luckyDraw = answers(ExchangeMsg, {
  drawInfo: (_request, player) => ({ info: player.get(Draws).info }),
  draw({ count }, player) {
    const draws = player.get(Draws);
    const { info } = draws;
    const { currencies } = player.get(PlayerRole);
    const isFree = count === 1 && info.freeCount > 0;
    const price = isFree ? 0 : count * PRICE;
    if (count < 1 || count > MOST || currencies[CurrencyType.Diamond - 1]! < price) return REFUSED;
    currencies[CurrencyType.Diamond - 1]! -= price;
    if (isFree) info.freeCount--;
    else info.usedCount += count;

    const tiers = Array.from({ length: count }, () => {
      const multiple = luck[draws.total++ % luck.length]!;
      const prize = { kind: EntityType.Currency, code: CurrencyType.Gold, num: multiple * YIELD };
      return { multiple, prizes: [prize] };
    });
    const num = tiers.reduce((sum, { prizes }) => sum + prizes[0]!.num, 0);
    return {
      reward: give(player, [[EntityType.Currency, CurrencyType.Gold, num]]),
      cost: { currencies: price ? [{ kind: EntityType.Currency, code: CurrencyType.Diamond, num: price }] : [] },
      tierText: JSON.stringify(tiers),
      info,
    };
  },
});
