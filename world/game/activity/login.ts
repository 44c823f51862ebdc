/*
 * Gives rewards for levels reached and for days visited, each of them once. Both activities note
 * claims in the player's Taken under their own id, and derive from it the data that the player
 * sees. Claims are checked with levelState and dayState on that same data, so a reward is given
 * only when its state is CANGET.
 */
import { type DayClaim, type DayConfig, type DayData, dayState } from '../../../src/activity/task/login/dayRewards';
import {
  type LevelClaim,
  type LevelData,
  type LevelReward,
  levelState,
} from '../../../src/activity/task/login/levelRewards';
import { sampleDays, sampleLevels } from '../../../src/activity/task/login/sampleRewards';
import { EATYE } from '../../../src/data/EATYE';
import { GoodsState } from '../../../src/data/GoodsState';
import { Visits } from '../days';
import { PlayerRole } from '../player/role';
import type { Player } from '../server/Player';
import { give } from '../things';
import { offer } from './activity';
import { Taken } from './Taken';

const levelData = (player: Player): LevelData => ({
  received: [...player.get(Taken).in(EATYE.Act4)].map(([id, num]) => ({ id, num })),
});

offer<readonly LevelReward[], LevelData, LevelClaim>(EATYE.Act4, {
  config: sampleLevels,
  dataOf: levelData,
  act(player, { levelId }) {
    const row = sampleLevels.find(([level]) => level === levelId);
    const { level } = player.get(PlayerRole).info;
    // The level comes from the player's role and the claims from Taken; the request only says
    // which row is meant.
    if (!row || levelState(row, level, levelData(player)) !== GoodsState.CANGET) return undefined;
    player.get(Taken).in(EATYE.Act4).set(levelId, 1);
    return { reward: give(player, row[1]) };
  },
});

function dayData(player: Player): DayData {
  const taken = player.get(Taken).in(EATYE.Act12);
  const key = player.get(Visits).days;
  // Each row has the same `key`, the number of visited days; only `received` differs.
  return { tasks: sampleDays.map(([code]) => ({ code, key, received: taken.has(code) })) };
}

offer<DayConfig, DayData, DayClaim>(EATYE.Act12, {
  config: [0, sampleDays],
  dataOf: dayData,
  act(player) {
    // One request claims all rows that are due. The list is complete before the loop below marks
    // any of them as taken.
    const due = sampleDays.filter(row => dayState(row, dayData(player)) === GoodsState.CANGET);
    // Without this, a request with nothing due would be answered as a claim with no rewards.
    if (!due.length) return undefined;
    for (const [code] of due) player.get(Taken).in(EATYE.Act12).set(code, 1);
    return {
      reward: give(
        player,
        due.flatMap(([, , rewards]) => rewards),
      ),
    };
  },
});
