import type { Thing } from '../../../bag/item/ItemTable';
import { listOf } from '../../../core/base/readJson';

export type CardPrize = readonly [
  id: number,
  /** Only the first thing is shown. */
  rewards: readonly Thing[],
  score: number,
  reserved: unknown,
  /** Who has found it may lay the board out anew. */
  isBig?: unknown,
];

type CardBoard = readonly [prizes: readonly [readonly CardPrize[]], cost: readonly Thing[]];

export type CardConfig = readonly [CardBoard, CardBoard];

export interface CardData {
  /** The open cards of both boards, with the prize that each has brought. */
  flipped?: readonly (readonly [card: number, prize: number])[];
}

export enum FlipOp {
  resetBoard = 1,
  flip = 3,
}

export type CardAction = { flipOp: FlipOp.flip; id: number; num: number } | { flipOp: FlipOp.resetBoard; id: number };

export const CARDS = 9;

/** By their tabs: the server's number, and what it adds to the numbers of the cards there. */
export const cardBoards = [
  { id: 2, added: 100 },
  { id: 1, added: 0 },
] as const;

export const costsOf = (config: CardConfig): Thing[] => config.flatMap(([, [cost]]) => (cost ? [cost] : []));

/** The prizes on the board that are open, by the number of their card. */
export function openCards(config: CardConfig, { flipped }: CardData, boardId: number): Map<number, CardPrize> {
  const [[prizes]] = config[boardId - 1]!;
  const open = new Map<number, CardPrize>();
  for (const [card, id] of listOf(flipped)) {
    const prize = prizes.find(([each]) => each === id);
    if (prize && card > 100 === boardId > 1) open.set(card, prize);
  }
  return open;
}
