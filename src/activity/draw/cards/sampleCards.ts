import type { Thing } from '../../../bag/item/ItemTable';
import { drawItem } from '../drawItem';
import type { CardConfig, CardData, CardPrize } from './cardFlip';

const prizesOf = (big: Thing, ...others: Thing[]): CardPrize[] =>
  [big, ...others].map((thing, i) => (i ? [i + 1, [thing], 10 + 5 * (i % 4), 0] : [1, [thing], 100, 0, 1]));

const plum = prizesOf(
  [3, 34200005, 1],
  [1, 1, 50],
  [1, 2, 10000],
  [3, 30000001, 1],
  [3, 30000002, 2],
  [3, 30000007, 5],
  [3, 30000008, 10],
  [3, 30000022, 5],
  [3, 30800301, 10],
);
const bamboo = prizesOf(
  [3, 34200004, 1],
  [1, 1, 20],
  [1, 2, 5000],
  [3, 30000001, 1],
  [3, 30000002, 1],
  [3, 30000007, 2],
  [3, 30000008, 5],
  [3, 30000022, 2],
  [3, 30000020, 2],
);

const [kind, code, one] = drawItem;

/** The plum blossoms are dearer. */
export const sampleCards: CardConfig = [
  [[bamboo], [drawItem]],
  [[plum], [[kind, code, one * 2]]],
];

export const sampleCardData: CardData = {
  flipped: [
    [101, 4],
    [105, 1],
    [106, 9],
    [108, 2],
    [3, 5],
  ],
};
