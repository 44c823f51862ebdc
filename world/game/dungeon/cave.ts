/*
 * Answers what a client asks about the cave stages: their state, a fight for a new stage, sweeps
 * of passed ones and the purchase of attempts. Passed stages stay with the player in `DemonCaves`,
 * while the attempts come from `player.today`. Both `challenge` and `sweep` ask `canEnter` before
 * they take anything, then spend attempts, then give the reward. The answers are built last, so
 * that they show the state after the change.
 */
import type { Thing } from '../../../src/bag/item/ItemTable';
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { FeatureId } from '../../../src/data/FeatureId';
import { DemonCaveStageTable, DemonCaveTable } from '../../../src/dungeon/cave/caveTables';
import { DemonCaveMsg } from '../../../src/dungeon/cave/DemonCaveMsg';
import { weekday } from '../../clock';
import { filled, settingOf, thingsIn } from '../../tables/filled';
import { PlayerCards } from '../activity/PlayerCards';
import { Adventure } from '../adventure/adventure';
import { countsAttempts } from '../attempts';
import { battleOf, monsters, showBattle, teamOf } from '../battle/battles';
import { Formations } from '../battle/formations';
import { purchasePrice } from '../prices';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';

const REFUSED = { err: 1 };

/** Stages that a player has passed. */
export class DemonCaves {
  readonly passed: number[] = [];
}

class Attempts {
  cTimes: number;
  buyTimes = 0;

  constructor(player: Player) {
    // Cards are added up only here, when the object is made; `addAttempts` has to bring in what a
    // card adds later on the same day.
    this.cTimes = settingOf('caveTimesMax') + player.get(PlayerCards).sumOf('attempts');
  }
}

const infoOf = (player: Player) => ({ ...player.today(Attempts), stageL: player.get(DemonCaves).passed });

countsAttempts(FeatureId.DemonCave, {
  message: DemonCaveMsg,
  // Without `most` a fresh count is taken, cards included. With 3 at most and 2 used, 1 is left; 5
  // used leave 0, not -2.
  set(player, used, most = new Attempts(player).cTimes) {
    player.today(Attempts).cTimes = Math.max(0, most - used);
  },
});

/** For today; a card that has just been bought brings them. */
export function addAttempts(player: Player, num: number): void {
  player.today(Attempts).cTimes += num;
  player.push(DemonCaveMsg, 'update', { info: infoOf(player) });
}

/** Whether the player may enter the stage now. */
function canEnter(player: Player, caveId: number, stageId: number): boolean {
  const { openDays, stageL } = filled(DemonCaveTable).get(caveId) ?? {};
  // An unknown cave and a stage of another cave both give -1, which the next line refuses; hence
  // `stageL` surely exists further down.
  const place = stageL?.toArray().indexOf(stageId) ?? -1;
  if (place < 0 || !openDays?.toArray().includes(weekday()) || player.today(Attempts).cTimes < 1) return false;
  const { passed } = player.get(DemonCaves);
  const isFar = filled(DemonCaveStageTable).get(stageId)!.needStage < player.get(Adventure).stage;
  // A passed stage needs neither progress nor a predecessor. The others go in order: of 11, 12 and
  // 13 the last opens once 12 is passed. Progress must exceed `needStage`: where it is 50, the
  // player has to be at 51.
  return passed.includes(stageId) || (isFar && (place === 0 || passed.includes(stageL!.get(place - 1)!)));
}

/** What falls this time. */
function dropsOf(stageId: number): Thing[] {
  const drops = filled(DemonCaveStageTable).get(stageId)?.drops ?? [];
  // `chance` is out of ten thousand: 2500 falls one time in four, and a missing entry with its 0
  // never does. Each entry is rolled on its own, so several things or none can fall.
  return drops.flatMap(([[kind = 0, code = 0, num = 0, chance = 0] = []]) =>
    Math.random() * 10_000 < chance ? [[kind, code, num] as Thing] : [],
  );
}

export const cave = answers(DemonCaveMsg, {
  getInfo: (_request, player) => ({ info: infoOf(player) }),
  challenge({ caveId, stageId }, player) {
    const { passed } = player.get(DemonCaves);
    if (passed.includes(stageId) || !canEnter(player, caveId, stageId)) return REFUSED;
    // Spent before the fight, so a defeat costs an attempt, too.
    player.today(Attempts).cTimes--;
    const { monster1, monster2, monster3, monster4, monster5 } = filled(DemonCaveStageTable).get(stageId)!;
    const enemies = [monster1, monster2, monster3, monster4, monster5].map(unit => unit?.[0] ?? 0);
    const heroes = player.get(Formations).heroesOf(FeatureId.DemonCave);
    const battle = battleOf(BattleType.DemonCave, teamOf(player, heroes), monsters(enemies));
    const hasWon = battle.battleResult === BattleResult.Win;
    // This is the player's own list, not a copy: the push opens the next stage and keeps this one
    // from being challenged again.
    if (hasWon) passed.push(stageId);
    showBattle(player, { ...battle, reward: hasWon ? give(player, dropsOf(stageId)) : undefined });
    return { info: infoOf(player) };
  },
  sweep({ caveId, stageId, count }, player) {
    const attempts = player.today(Attempts);
    const isPassed = player.get(DemonCaves).passed.includes(stageId);
    // The negated comparison also refuses a missing count or NaN, which `count <= 0` would let
    // through.
    if (!isPassed || !(count > 0) || count > attempts.cTimes || !canEnter(player, caveId, stageId)) return REFUSED;
    attempts.cTimes -= count;
    const reward = give(player, thingsIn(DemonCaveStageTable, stageId, 'sweepRewards'), count);
    return { info: infoOf(player), reward };
  },
  buyTimes({ count }, player) {
    const attempts = player.today(Attempts);
    const cost = charge(player, purchasePrice(FeatureId.DemonCave, attempts.buyTimes, count));
    if (!cost || !(count > 0)) return REFUSED;
    attempts.buyTimes += count;
    attempts.cTimes += count;
    return { info: infoOf(player), cost };
  },
});
