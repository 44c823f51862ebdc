/*
 * Answers the hero item messages. An exchange turns items of one code into the same number of
 * general ones for an extra price, while the proposal messages get fixed answers.
 */
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EntityType } from '../../../src/data/EntityType';
import { HeroItemMsg } from '../../../src/hero/HeroItemMsg';
import { settingOf } from '../../tables/filled';
import { answers } from '../server/answers';
import { charge, give } from '../things';

/** Serves every hero. */
const GENERAL_ITEM = 30801050;

const REFUSED = { err: 1 };

export const heroItems = answers(HeroItemMsg, {
  // There are no other heroes to offer.
  proposalInfo: () => ({}),
  proposalMake: () => REFUSED,
  proposalConfirm: () => REFUSED,
  itemExchange({ code, num }, player) {
    // The list is the price of a single exchange, and num is passed beside it. Nothing is given
    // unless charge returns a cost.
    const cost = charge(player, [[EntityType.Item, code, 1], ...settingOf<Thing[]>('heroItemPrice')], num);
    return cost ? { cost, reward: give(player, [[EntityType.Item, GENERAL_ITEM, num]]) } : REFUSED;
  },
});
