import { sampleSnowmen } from '../../../src/activity/festival/snowman/sampleSnowmen';
import {
  emptyPlots,
  fieldIn,
  goalState,
  levelIn,
  levelOn,
  type Snowman,
  type SnowmanConfig,
  type SnowmanData,
  type SnowmanMove,
  SnowmanOp,
  type SnowmanPair,
} from '../../../src/activity/festival/snowman/snowmen';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { RankType } from '../../../src/data/RankType';
import { now } from '../../clock';
import { briefOf } from '../briefs';
import { type Guild, Membership } from '../guild/Guilds';
import { isPlayed, playerOf } from '../neighbours';
import { rankedGuilds } from '../rankings';
import type { Player } from '../server/Player';
import { settles } from '../settlements';
import { charge, give, summed } from '../things';
import { inPeriod, offer, period } from './activity';

/** Since the activity began. */
class SnowmanGame implements SnowmanData {
  cells: readonly Snowman[] = [];
  fieldLevel = 1;
  claimed: number[] = [];
  bestLevel = 0;
  score = 0;
}

const gameOf = (player: Player) => inPeriod(player, SnowmanGame);

function build(player: Player, plots: readonly number[]) {
  const game = gameOf(player);
  const free = emptyPlots(fieldIn(sampleSnowmen, game)!, game);
  const cost = plots.every(plot => free.includes(plot)) && charge(player, sampleSnowmen[0], plots.length);
  if (!cost) return undefined;
  game.cells = [...game.cells, ...plots.map(plot => [plot, 1] as const)];
  game.bestLevel = Math.max(game.bestLevel, 1);
  return { cost };
}

function merge(player: Player, pairs: readonly SnowmanPair[]) {
  const game = gameOf(player);
  const [field, , , target] = fieldIn(sampleSnowmen, game)!;
  const levels = pairs.map(([to]) => levelOn(game, to));
  const isAllowed = ([to, from]: SnowmanPair, i: number) =>
    to !== from && levels[i]! > 0 && levels[i] !== target && levels[i] === levelOn(game, from);
  if (!pairs.every(isAllowed)) return undefined;
  const gone = pairs.flat();
  game.cells = [
    ...game.cells.filter(([plot]) => !gone.includes(plot)),
    ...pairs.map(([to], i) => [to, levels[i]! + 1] as const),
  ];
  for (const level of levels) {
    game.score += levelIn(sampleSnowmen, level + 1)![2];
    game.bestLevel = Math.max(game.bestLevel, level + 1);
  }
  const upgrades = new Map(levelIn(sampleSnowmen, field)![1]);
  return { reward: give(player, summed(levels.flatMap(level => upgrades.get(level) ?? []))) };
}

/** The snowman that has reached the goal stays behind, the others go along to the next field. */
function claim(player: Player, level: number) {
  const game = gameOf(player);
  const field = sampleSnowmen[10].find(([own]) => own === level);
  if (!field || level > game.fieldLevel || goalState(field, game) !== GoodsState.CANGET) return undefined;
  game.claimed.push(level);
  if (sampleSnowmen[10].some(([own]) => own === level + 1)) {
    game.fieldLevel = level + 1;
    game.cells = game.cells.filter(([, own]) => own !== field[3]);
  }
  return { reward: give(player, field[2]) };
}

// ---------------------------------------------------------------- the guilds

/** Those who are made up go on by themselves, each at their own pace. */
const scoreOf = (roleId: number) =>
  isPlayed(roleId)
    ? gameOf(playerOf(roleId)).score
    : Math.floor((((now() - period().startDt) / 3600) * (1 + (roleId % 37))) / 4);

const membersOf = (guild: Guild | undefined) => [...(guild?.members.keys() ?? [])];

rankedGuilds(RankType.SnowmanScoreRank, guild => membersOf(guild).reduce((sum, id) => sum + scoreOf(id), 0));
settles(RankType.SnowmanScoreRank, { name: '雪人门派积分排行', each: 'round' });

offer<SnowmanConfig, SnowmanData, SnowmanMove>(EATYE.Act249, {
  config: sampleSnowmen,
  dataOf: player => ({ ...gameOf(player) }),
  act(player, move) {
    if (move.id === SnowmanOp.Build) return build(player, move.info);
    if (move.id === SnowmanOp.Claim) return claim(player, move.num);
    return merge(player, move.id === SnowmanOp.Merge ? [move.info] : move.info);
  },
  ranks: player =>
    membersOf(player.get(Membership).guild)
      .map(id => ({ roleId: id, key: scoreOf(id) }))
      .sort((a, b) => b.key - a.key)
      .map(({ roleId, key }, i) => ({ playerBrief: { roleId, name: briefOf(roleId).name }, rankNo: i + 1, key })),
});
