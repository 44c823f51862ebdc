import { EntityType } from '../../src/data/EntityType';
import { HeroItemMsg } from '../../src/hero/HeroItemMsg';
import { Bag, give } from './bag';
import { answers } from './server/answers';

/** Serves every hero. */
const GENERAL_ITEM = 30801050;

/** The server has no other heroes to offer. Items are exchanged without a fee. */
export const heroItems = answers(HeroItemMsg, {
  proposalInfo: () => ({}),
  itemExchange({ code, num }, player) {
    const taken = num > 0 && player.get(Bag).take(code, num);
    if (!taken) return { err: 1 };
    return {
      cost: { items: taken.map(stack => ({ kind: EntityType.Item, ...stack })) },
      reward: give(player, [[EntityType.Item, GENERAL_ITEM, num]]),
    };
  },
});
