import { giftRows } from '../../../src/activity/purchase/pack/giftRows';
import type { GiftData, GiftRow } from '../../../src/activity/purchase/pack/tabGifts';
import { EATYE } from '../../../src/data/EATYE';
import { DAY } from '../../clock';
import { offer } from '../activity';
import { packsOf } from './PlayerPacks';

/** The first gift is there for a day, the next one for two. */
function gifts(id: number, rows: readonly GiftRow[]): void {
  offer<readonly GiftRow[], GiftData>(id, {
    config: rows,
    dataOf(player) {
      const packs = packsOf(player);
      if (!packs.in(id).length) rows.forEach(([code], i) => void packs.offer(id, code, (i + 1) * DAY));
      return {
        giftL: packs.in(id).map(({ code, end }) => [code, end] as const),
        received: packs.in(id).flatMap(({ code, isBought }) => (isBought ? code : [])),
      };
    },
    buy: (player, code) => (packsOf(player).buy(id, code) ? rows.find(([id]) => id === code)?.[3] : undefined),
  });
}

gifts(EATYE.Act1016, giftRows);
