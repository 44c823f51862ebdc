import { sampleComboTap } from '../../../src/activity/festival/score/sampleComboTap';
import { sampleFruitMerge } from '../../../src/activity/festival/score/sampleFruitMerge';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { EATYE } from '../../../src/data/EATYE';
import type { JumpActConfig } from '../../../src/minigame/jump/jumpAct';
import { sampleJump } from '../../../src/minigame/jump/sampleJump';
import { sampleTileMatch } from '../../../src/minigame/match/tileMatchConfig';
import type { GameScore, ScoreData } from '../../../src/minigame/score/scoreData';
import { sampleSnake } from '../../../src/minigame/snake/sampleSnake';
import type { Player } from '../server/Player';
import { give } from '../things';
import { inPeriod, offer } from './activity';

/** Coins for each point. */
const PAY = 10;

export class BestScores {
  /** By activity. */
  readonly of = new Map<number, number>();
}

const bestsOf = (player: Player) => inPeriod(player, BestScores);
export const bestScore = (player: Player, id: number): number => bestsOf(player).of.get(id) ?? 0;

/** Each game pays by its points, and with the rewards of the marks that no game has reached before. */
export function countScore(
  player: Player,
  id: number,
  score: number,
  marks: readonly (readonly [mark: number, rewards: readonly Thing[]])[],
  bests = bestsOf(player),
) {
  const best = bests.of.get(id) ?? 0;
  const reached = marks.filter(([mark]) => mark > best && mark <= score);
  bests.of.set(id, Math.max(best, score));
  const things = reached.flatMap(([, rewards]) => rewards);
  return { reward: give(player, score > 0 ? [...things, [1, 2, score * PAY]] : things) };
}

offer<JumpActConfig, ScoreData, GameScore>(EATYE.Act71, {
  config: sampleJump,
  dataOf: player => ({ hGrade: bestScore(player, EATYE.Act71) }),
  act(player, { gameScore }) {
    const marks = sampleJump[0].map(([, mark, rewards]) => [mark, rewards] as const);
    return countScore(player, EATYE.Act71, gameScore, marks);
  },
});

class PlaysToday {
  /** By activity. */
  readonly played = new Map<number, number>();
}

interface DailyGame<Config> {
  config: Config;
  plays: number;
  /** What the client calls the score. */
  key?: string;
  marks?: Parameters<typeof countScore>[3];
}

/** A game that can be played so often a day, and what it looks like at other festivals. */
function offerDaily<Config>([baseId, ...variants]: readonly [number, ...number[]], game: DailyGame<Config>): void {
  const { config, plays, key = 'gameScore', marks = [] } = game;
  for (const id of [baseId, ...variants]) {
    const played = (player: Player) => player.today(PlaysToday).played.get(id) ?? 0;
    offer<Config, ScoreData, Readonly<Record<string, number>>>(id, {
      config,
      baseId: id === baseId ? undefined : baseId,
      dataOf: player => ({ count: plays - played(player), hGrade: bestScore(player, id) }),
      act(player, { [key]: score = 0 }) {
        if (played(player) >= plays) return undefined;
        player.today(PlaysToday).played.set(id, played(player) + 1);
        return countScore(player, id, score, marks);
      },
    });
  }
}

offerDaily([EATYE.Act354, 1354], { config: sampleSnake, plays: 5, marks: sampleSnake[1] });
offerDaily([EATYE.Act1017, EATYE.Act5017, 7017, 8017, 9017], { config: sampleTileMatch, plays: 3 });

/** They bring what the feasts of their festivals ask for. */
const treats = (...codes: readonly [number, number]): DailyGame<unknown>['marks'] =>
  codes.map((code, i) => [[1, 80][i]!, [[3, code, 20]]] as const);

offerDaily([EATYE.Act17], { config: sampleComboTap, plays: 3, marks: treats(30000600, 30000601) });
offerDaily([EATYE.Act6017], { config: sampleComboTap, plays: 3, marks: treats(30000605, 30000606) });

offerDaily([EATYE.Act2017], { config: sampleFruitMerge, plays: 3, key: 'points' });
