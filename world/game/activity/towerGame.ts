import { EATYE } from '../../../src/data/EATYE';
import {
  sampleTower,
  type TowerConfig,
  type TowerData,
  type TowerResult,
} from '../../../src/minigame/tower/towerMarks';
import { offer } from './activity';
import { BestScores, countScore } from './scoreGames';

const id = EATYE.Act1071;

/** Each day begins without a tower. */
offer<TowerConfig, TowerData, TowerResult>(id, {
  config: sampleTower,
  dataOf: player => ({ hGrade: player.today(BestScores).of.get(id) ?? 0 }),
  act(player, { score }) {
    const marks = sampleTower[0].map(([, mark, rewards]) => [mark, rewards] as const);
    return countScore(player, id, score, marks, player.today(BestScores));
  },
});
