/*
 * Leads a player down the underworld one floor at a time, with a reward for each floor passed, a
 * goal reward to be fetched once for a floor, and a daily one. `Underworld` keeps the lasting
 * progress, and `DailyReward` copies its floor for the day. A fight therefore asks for the day's
 * record before it raises the floor. After a victory the new state is pushed once the answer is
 * out.
 */
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { RankType } from '../../../src/data/RankType';
import { UnderworldRewardTable } from '../../../src/dungeon/underworld/UnderworldRewardTable';
import { UnderworldTowerMsg } from '../../../src/dungeon/underworld/UnderworldTowerMsg';
import { filled, thingsIn } from '../../tables/filled';
import { battleOf, monsters, showBattle, teamOf } from '../battle/battles';
import { isPlayed } from '../neighbours';
import { PlayerRole } from '../player/role';
import { ranked } from '../rankings';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { give } from '../things';

const REFUSED = { err: 1 };
/** For so many levels, a made-up player has passed one more floor. */
const LEVELS = 6;

/** How far down somebody has come. */
export class Underworld {
  /**
   * The last floor passed, 0 for a beginner. Made-up players start further down, rounded up: level
   * 13 gives 3.
   */
  floor: number;
  readonly goalGot: number[] = [];

  constructor(player: Player) {
    this.floor = isPlayed(player.roleId) ? 0 : Math.ceil(player.get(PlayerRole).info.level / LEVELS);
  }
}

/** For the floor on which the day has found the player. */
class DailyReward {
  /**
   * Copied when the day's record is made, so floors passed later that day don't change the daily
   * reward.
   */
  readonly floor: number;
  got = false;

  constructor(player: Player) {
    this.floor = player.get(Underworld).floor;
  }
}

ranked(RankType.UnderworldTowerRank, player => player.get(Underworld).floor);

function infoOf(player: Player) {
  const { floor, goalGot } = player.get(Underworld);
  return { floor, goalGot, daily: player.today(DailyReward) };
}

/** Who waits there, by position. */
const enemiesOn = (floor: number) =>
  monsters((filled(UnderworldRewardTable).get(floor)?.monsters ?? []).map(([code = 0]) => code));

export const underworld = answers(UnderworldTowerMsg, {
  getInfo: (_request, player) => ({ info: infoOf(player) }),
  getGoalReward({ id }, player) {
    const { floor, goalGot } = player.get(Underworld);
    const rewards = thingsIn(UnderworldRewardTable, id, 'goalReward');
    // A goal can be fetched once its floor is passed, and only once. A floor without a goal reward
    // is refused as well.
    if (!rewards.length || id > floor || goalGot.includes(id)) return REFUSED;
    // Noted before `infoOf` is called, so that the answer already shows the goal as fetched.
    goalGot.push(id);
    return { info: infoOf(player), reward: give(player, rewards) };
  },
  getDailyReward(_request, player) {
    const daily = player.today(DailyReward);
    const rewards = thingsIn(UnderworldRewardTable, daily.floor, 'dailyReward');
    if (!rewards.length || daily.got) return REFUSED;
    daily.got = true;
    return { info: infoOf(player), reward: give(player, rewards) };
  },
  fight(_request, player) {
    const tower = player.get(Underworld);
    const enemies = enemiesOn(tower.floor + 1);
    // No enemies means that there is no further floor, and the way ends here.
    if (!enemies.fighters.length) return REFUSED;
    // Has to run before `tower.floor++`, or the daily reward would be fixed to the floor won in
    // this fight.
    player.today(DailyReward); // even if nobody has asked today
    const battle = battleOf(BattleType.UnderworldTower, teamOf(player), enemies);
    if (battle.battleResult !== BattleResult.Win) {
      showBattle(player, battle);
      return {};
    }
    // From here on `floor` is the one just beaten, and the pass reward below is looked up by it.
    tower.floor++;
    player.afterAnswer(() => player.push(UnderworldTowerMsg, 'update', { info: infoOf(player) }));
    showBattle(player, { ...battle, reward: give(player, thingsIn(UnderworldRewardTable, tower.floor, 'passReward')) });
    return {};
  },
});
