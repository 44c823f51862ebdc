import { EATYE } from '../../../src/data/EATYE';
import {
  sampleTower,
  type TowerConfig,
  type TowerData,
  type TowerResult,
} from '../../../src/minigame/tower/towerMilestones';
import { offer } from '../activity';
import { give } from '../things';

class TowerToday {
  best = 0;
}

/** Each milestone pays once a day. */
offer<TowerConfig, TowerData, TowerResult>(EATYE.Act1071, {
  config: sampleTower,
  dataOf: player => ({ hGrade: player.today(TowerToday).best }),
  act(player, { score }) {
    const today = player.today(TowerToday);
    const [milestones] = sampleTower;
    const reached = milestones.filter(([, mark]) => mark > today.best && mark <= score);
    today.best = Math.max(today.best, score);
    return {
      reward: give(
        player,
        reached.flatMap(([, , rewards]) => rewards),
      ),
    };
  },
});
