/*
 * Lets a player draw for gold, free of charge a few times a day and then at a price up to a daily
 * limit. Free and paid draws are counted in DrawsToday, while Luck keeps the place in a fixed row
 * of multiples. A draw is checked, charged and counted before its gold is worked out from the
 * player's adventure stage.
 */
import { ExchangeMsg } from '../../../src/activity/draw/ExchangeMsg';
import { RiskStageTable } from '../../../src/adventure/RiskStageTable';
import { CurrencyType } from '../../../src/core/enums/CurrencyType';
import { EntityType } from '../../../src/data/EntityType';
import { FeatureId } from '../../../src/data/FeatureId';
import { filled } from '../../tables/filled';
import { Adventure } from '../adventure/adventure';
import { Deed, did } from '../deeds';
import { PlayerRole } from '../player/role';
import { purchasePrice } from '../prices';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';

/** Draws at once. */
const MOST = 10;
/** How many times the usual yield, one draw after the other. */
const luck = [1, 2, 1, 1, 5];
const REFUSED = { err: 1 };

class DrawsToday {
  freeCount = 2;
  usedCount = 0;
}

/**
 * Fetched with get and not today, so the row of multiples goes on where it stopped.
 */
class Luck {
  draws = 0;
}

/** Draws that can be paid for in a day. */
const limitOf = (player: Player) => player.get(PlayerRole).privileges.exchangeCount;

/** The least that a draw brings. */
const yieldOf = (player: Player) => filled(RiskStageTable).get(player.get(Adventure).stage)?.goldValue ?? 0;

export const exchange = answers(ExchangeMsg, {
  drawInfo: (_request, player) => ({ info: player.today(DrawsToday) }),
  draw({ count }, player) {
    const info = player.today(DrawsToday);
    const past = player.get(Luck);
    if (count < 1 || count > MOST) return REFUSED;
    // Only a single draw can be free. Asking for 3 with 2 free ones left pays for all 3 and keeps
    // the free ones.
    const isFree = count === 1 && info.freeCount > 0;
    if (!isFree && info.usedCount + count > limitOf(player)) return REFUSED;
    // Priced from the paid draws already made, so usedCount must be raised afterwards.
    const cost = charge(player, isFree ? [] : purchasePrice(FeatureId.LuckyDraw, info.usedCount, count));
    if (!cost) return REFUSED;
    if (isFree) info.freeCount--;
    else info.usedCount += count;
    did(player, Deed.LuckyDrawn, count);

    const least = yieldOf(player);
    const tiers = Array.from({ length: count }, () => {
      // After 4 draws the next has index 4 and brings 5 times the least. Ten at once bring 2 * (1
      // + 2 + 1 + 1 + 5) = 20 times, wherever they begin.
      const multiple = luck[past.draws++ % luck.length]!;
      const prize = { kind: EntityType.Currency, code: CurrencyType.Gold, num: multiple * least };
      return { multiple, prizes: [prize] };
    });
    const num = tiers.reduce((sum, { prizes }) => sum + prizes[0]!.num, 0);
    return {
      reward: give(player, [[EntityType.Currency, CurrencyType.Gold, num]]),
      cost,
      tierText: JSON.stringify(tiers),
      info,
    };
  },
});
