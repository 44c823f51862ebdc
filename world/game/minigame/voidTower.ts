import { ExtGameMsg } from '../../../src/minigame/voidTower/ExtGameMsg';
import { MiniGameStageTable } from '../../../src/minigame/voidTower/MiniGameStageTable';
import { filled, thingsIn } from '../../tables/filled';
import { answers } from '../server/answers';
import { give } from '../things';

/** The highest layer that a player has passed. */
export class VoidClimb {
  layer = 0;
}

export const voidTower = answers(ExtGameMsg, {
  getLevel: (_request, player) => ({ id: player.get(VoidClimb).layer }),
  /** One after the other, and each is rewarded once. */
  reportPass({ id }, player) {
    const climb = player.get(VoidClimb);
    if (id !== climb.layer + 1 || !filled(MiniGameStageTable).get(id)) return { id: climb.layer };
    climb.layer = id;
    return { id, reward: give(player, thingsIn(MiniGameStageTable, id, 'rewards')) };
  },
});
