/*
 * Gives the festival's config as a tuple read by position: `SnakeScoreAct` takes the tiers from
 * place 1.
 */
import type { Thing } from '../../bag/item/ItemTable';
import type { SnakeTuning } from './snakeRules';

export type SnakeActConfig = readonly [
  reserved: unknown,
  tiers: readonly ScoreTier[],
  game: readonly [tuning: SnakeTuning, rules: readonly (readonly [text: string])[]],
];

/** Points, and what reaching them brings. */
export type ScoreTier = readonly [score: number, rewards: readonly Thing[]];
