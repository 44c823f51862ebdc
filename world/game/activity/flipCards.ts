/*
 * Runs boards of cards that are turned over for a price, each card with a prize beneath. Opened
 * cards of all boards are kept in one list, and openCards picks out those of the board in
 * question. A board can be laid out anew once its big prize is found.
 */
import {
  CARDS,
  type CardAction,
  type CardConfig,
  type CardData,
  cardBoards,
  FlipOp,
  openCards,
} from '../../../src/activity/draw/cards/cardFlip';
import { sampleCards } from '../../../src/activity/draw/cards/sampleCards';
import { EATYE } from '../../../src/data/EATYE';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { inPeriod, offer } from './activity';

class Cards implements CardData {
  flipped: [card: number, prize: number][] = [];
  /** How often a board has been laid out anew. */
  rounds = 0;
}

const cardsOf = (player: Player) => inPeriod(player, Cards);

/** Under each card lies another prize, and after each round somewhere else. */
const prizeUnder = (card: number, round: number) => (((card % 100) * 4 + round * 2) % CARDS) + 1;

offer<CardConfig, CardData, CardAction>(EATYE.Act353, {
  config: sampleCards,
  dataOf: player => ({ flipped: cardsOf(player).flipped }),
  act(player, action) {
    const cards = cardsOf(player);
    const open = openCards(sampleCards, cards, action.id);
    const { added } = cardBoards.find(({ id }) => id === action.id)!;
    if (action.flipOp === FlipOp.resetBoard) {
      if (![...open.values()].some(([, , , , isBig]) => isBig)) return undefined;
      // Drops this board's cards alone; those of the other boards stay open.
      cards.flipped = cards.flipped.filter(([card]) => !open.has(card));
      cards.rounds++;
      return {};
    }
    const { num: card } = action;
    const [[prizes], price] = sampleCards[action.id - 1]!;
    // A board's cards are numbered from added + 1 to added + CARDS. An opened card is refused
    // before it is charged for.
    const isThere = card > added && card <= added + CARDS && !open.has(card);
    const cost = isThere ? charge(player, price) : undefined;
    if (!cost) return undefined;
    // Card 103 in round 1 gives 3 * 4 + 2 = 14; the remainder by CARDS plus 1 is the prize's id.
    const id = prizeUnder(card, cards.rounds);
    cards.flipped = [...cards.flipped, [card, id]];
    return { cost, reward: give(player, prizes.find(([each]) => each === id)![1]) };
  },
});
