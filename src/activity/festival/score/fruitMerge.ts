import { RandomUtil } from '../../../core/math/RandomUtil';
import { ResPath } from '../../../core/res/ResPath';

export type FruitMergeConfig = readonly [
  reserved1: unknown,
  reserved2: unknown,
  reserved3: unknown,
  game: FruitMergeRules,
];

export type FruitMergeRules = readonly [
  /** In the order in which they grow. */
  kinds: readonly FruitKind[],
  rules: readonly (readonly [text: string])[],
  seconds: number,
  /** The ids of the first ones. */
  opening: readonly number[],
  /** Fruits of a game. */
  count: number,
];

/** Ids begin with 1. The weights add up to 10000; the score is for making one of two smaller ones. */
type FruitKind = readonly [id: number, weight: number, score: number];

const ALL = 10_000;

/** From the smallest to the largest. */
const fruits = ['lanmei', 'shanzhu', 'juzi', 'hamigua', 'qiyiguo', 'mangguo', 'yezi', 'xigua', 'daxigua'];

export const fruitPictures = fruits.map(fruit => ResPath.uiPath(`icon/fruits_harvest_${fruit}`));

/** Across, by the place in `fruitPictures`. */
export const fruitSize = (kind: number): number => (50 + 25 * kind) * (1.2 + 0.05 * kind);

/** Which fruits come in a game, by their places in `fruitPictures`. */
export function dropSequence([kinds, , , opening, count]: FruitMergeRules): number[] {
  const others = Array.from({ length: count - opening.length }, () => anyFruit(kinds));
  return [...opening, ...others.filter(id => id !== undefined)].map(id => id - 1);
}

function anyFruit(kinds: readonly FruitKind[]): number | undefined {
  let left = RandomUtil.rangeInt(1, ALL);
  for (const [id, weight] of kinds) {
    if (left <= weight) return id;
    left -= weight;
  }
  return undefined;
}
