import { drawItem } from '../../../src/activity/draw/drawItem';
import { sampleGifts } from '../../../src/activity/draw/shake/sampleGifts';
import type { ShakeConfig, Wish } from '../../../src/activity/draw/shake/shakeDraw';
import { EATYE } from '../../../src/data/EATYE';
import { charge, give } from '../things';
import { offer } from './activity';

class Wishes {
  count = 0;
}

const [, gifts] = sampleGifts;

/** The gifts fall in turn, though not in the order in which they hang. */
offer<ShakeConfig, object, Wish>(EATYE.Act39, {
  config: sampleGifts,
  dataOf: () => ({}),
  act(player, { count }) {
    const cost = charge(player, [drawItem], count);
    if (!cost) return undefined;
    const wishes = player.get(Wishes);
    const bingo = Array.from({ length: count }, () => ((wishes.count++ * 4) % gifts.length) + 1);
    const things = bingo.flatMap(slot => gifts[slot - 1]![2]);
    return { cost, reward: give(player, things), info: { bingo } };
  },
});
