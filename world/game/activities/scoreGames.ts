import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import type { JumpActConfig, JumpActData, JumpScore } from '../../../src/minigame/jump/jumpAct';
import { sampleJump } from '../../../src/minigame/jump/sampleJump';
import { sampleSnake } from '../../../src/minigame/snake/sampleSnake';
import type { SnakeActConfig, SnakeActData, SnakeScore } from '../../../src/minigame/snake/snakeAct';
import { offer } from '../activity';
import type { Player } from '../server/Player';
import { give } from '../things';

/** Coins for each point. */
const PAY = 10;

export class BestScores {
  /** By activity. */
  readonly of = new Map<number, number>();
}

export const bestScore = (player: Player, id: number): number => player.get(BestScores).of.get(id) ?? 0;

/** Each game pays by its points, and with the rewards of the marks that no game has reached before. */
export function countScore(
  player: Player,
  id: number,
  score: number,
  marks: readonly (readonly [mark: number, rewards: readonly Thing[]])[],
  bests = player.get(BestScores),
) {
  const best = bests.of.get(id) ?? 0;
  const reached = marks.filter(([mark]) => mark > best && mark <= score);
  bests.of.set(id, Math.max(best, score));
  const things = reached.flatMap(([, rewards]) => rewards);
  return { reward: give(player, score > 0 ? [...things, [1, 2, score * PAY]] : things) };
}

offer<JumpActConfig, JumpActData, JumpScore>(EATYE.Act71, {
  config: sampleJump,
  dataOf: player => ({ hGrade: bestScore(player, EATYE.Act71) }),
  act(player, { gameScore }) {
    const marks = sampleJump[0].map(([, mark, rewards]) => [mark, rewards] as const);
    return countScore(player, EATYE.Act71, gameScore, marks);
  },
});

/** A day. */
const SNAKE_PLAYS = 5;

class SnakeToday {
  /** By activity. */
  readonly played = new Map<number, number>();
}

function offerSnake(id: number, baseId?: number): void {
  const left = (player: Player) => SNAKE_PLAYS - (player.today(SnakeToday).played.get(id) ?? 0);
  offer<SnakeActConfig, SnakeActData, SnakeScore>(id, {
    config: sampleSnake,
    baseId,
    dataOf: player => ({ count: left(player), hGrade: bestScore(player, id) }),
    act(player, { gameScore }) {
      if (left(player) <= 0) return undefined;
      player.today(SnakeToday).played.set(id, SNAKE_PLAYS - left(player) + 1);
      return countScore(player, id, gameScore, sampleSnake[1]);
    },
  });
}

offerSnake(EATYE.Act354);
/** In the snow. */
offerSnake(1354, EATYE.Act354);
