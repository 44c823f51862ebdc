import { EntityType } from '../../src/data/EntityType';
import { HeroItemMsg } from '../../src/hero/HeroItemMsg';
import { Bag, give } from './bag';
import { answers } from './server/answers';

/** Serves every hero. */
const GENERAL_ITEM = 30801050;

const REFUSED = { err: 1 };

export const heroItems = answers(HeroItemMsg, {
  // There are no other heroes to offer.
  proposalInfo: () => ({}),
  proposalMake: () => REFUSED,
  proposalConfirm: () => REFUSED,
  /** Without a fee. */
  itemExchange({ code, num }, player) {
    const taken = num > 0 && player.get(Bag).take(code, num);
    if (!taken) return REFUSED;
    return {
      cost: { items: taken.map(stack => ({ kind: EntityType.Item, ...stack })) },
      reward: give(player, [[EntityType.Item, GENERAL_ITEM, num]]),
    };
  },
});
