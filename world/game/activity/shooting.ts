import { sampleShoot } from '../../../src/activity/festival/shoot/sampleShoot';
import type { ShootConfig, ShootScore } from '../../../src/activity/festival/shoot/shooting';
import { EATYE } from '../../../src/data/EATYE';
import type { ScoreData } from '../../../src/minigame/score/scoreData';
import { offer } from './activity';
import { BestScores, countScore } from './scoreGames';

const id = EATYE.Act3017;
const PLAYS = 3;

class ShootingToday {
  played = 0;
}

/** Each day begins without a goal. */
offer<ShootConfig, ScoreData, ShootScore>(id, {
  config: sampleShoot,
  dataOf: player => ({
    count: PLAYS - player.today(ShootingToday).played,
    hGrade: player.today(BestScores).of.get(id) ?? 0,
  }),
  act(player, { points }) {
    const today = player.today(ShootingToday);
    if (today.played >= PLAYS) return undefined;
    today.played++;
    const marks = [
      [1, [[1, 1, 10]]],
      [3, [[3, 30000002, 5]]],
      [5, [[3, 30000001, 2]]],
    ] as const;
    return countScore(player, id, points, marks, player.today(BestScores));
  },
});
