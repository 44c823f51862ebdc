/*
 * Offers a hero trial, which has only its config, and an exchange in which two heroes of a player
 * trade who they are. A request is checked first, then either shown as a preview or paid for and
 * carried out by exchange. HeroSwap remembers the pair between requests, and whether it holds one
 * decides the price and what the next exchange does to it.
 */
import {
  type HeroSwapAction,
  type HeroSwapConfig,
  type HeroSwapData,
  HeroSwapStep,
  sampleHeroSwap,
} from '../../../src/activity/festival/hero/heroSwap';
import { type HeroTrialConfig, sampleHeroTrial } from '../../../src/activity/festival/hero/heroTrial';
import { EATYE } from '../../../src/data/EATYE';
import { codeOfKind } from '../../../src/hero/growth/heroRules';
import { HeroMsg } from '../../../src/hero/HeroMsg';
import { HeroBook } from '../hero/heroBook';
import { Heroes, isVoid, type KeptHero, kindOf, rowOf } from '../hero/heroes';
import type { Player } from '../server/Player';
import { charge } from '../things';
import { inPeriod, offer } from './activity';

/** The exchange that a player can still take back. When the activity is over, it stays as it is. */
class HeroSwap {
  data: HeroSwapData = {};
}

const swapOf = (player: Player) => inPeriod(player, HeroSwap);

const { cost: price, spend } = sampleHeroSwap.t_const;

/** Who the other one is, with the hero's own stars. What it wears and whom it is bound to stay with it. */
const become = (hero: KeptHero, { code, dermaCode }: KeptHero) => ({
  code: codeOfKind(kindOf({ code }), rowOf(hero).initStar),
  dermaCode,
});

function exchange(player: Player, left: KeptHero, right: KeptHero): void {
  const heroes = player.get(Heroes);
  const book = player.get(HeroBook);
  // Both results are worked out before either hero is changed; otherwise the right one would be
  // made from the left one's new code.
  const [now, other] = [become(left, right), become(right, left)];
  // The heroes are changed in place, so fields other than these two, such as the uuid, stay.
  Object.assign(left, now);
  Object.assign(right, other);
  for (const { code } of [left, right]) book.collect(code);
  for (const hero of [left, right]) heroes.onGrown(hero);
  // The records are made after onGrown has run for both, and so show the heroes as they are in the
  // end.
  player.push(HeroMsg, 'heroesUpdate', { heroes: [left, right].map(hero => heroes.recordOf(hero)) });
  player.push(HeroMsg, 'collectionPush', { books: book.books });
  player.push(HeroMsg, 'handbookPush', { bookInfo: book });
}

offer<HeroTrialConfig, object>(EATYE.Act383, { config: sampleHeroTrial, dataOf: () => ({}) });

offer<HeroSwapConfig, HeroSwapData, HeroSwapAction>(EATYE.Act419, {
  config: sampleHeroSwap,
  dataOf: player => swapOf(player).data,
  act(player, { id, luuid, ruuid }) {
    const heroes = player.get(Heroes);
    const [left, right] = [heroes.find(luuid), heroes.find(ruuid)];
    // The same uuid given twice finds the same object, which can't be exchanged with itself.
    if (!left || !right || left === right || isVoid(left) || isVoid(right)) return undefined;
    if (id === HeroSwapStep.Preview) {
      // The preview is a copy, so the kept hero doesn't change and nothing is charged.
      player.push(HeroMsg, 'convertPush', { previews: [heroes.recordOf({ ...left, ...become(left, right) })] });
      return {};
    }
    const swap = swapOf(player);
    const { swapLeftUuid } = swap.data;
    // While a pair is remembered, the request must name the same left hero, and it costs `spend`
    // instead of `price`.
    if (swapLeftUuid && swapLeftUuid !== luuid) return undefined;
    const cost = charge(player, swapLeftUuid ? spend : price);
    if (!cost) return undefined;
    exchange(player, left, right);
    // Taking back empties the data, so the exchange after it is a first one again at the full
    // price.
    swap.data = swapLeftUuid ? {} : { swapLeftUuid: luuid, swapRightUuid: ruuid };
    return { cost };
  },
});
