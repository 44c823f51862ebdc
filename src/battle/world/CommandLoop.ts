import type { BattleWorld } from './BattleWorld';
import { castTaps } from './taps';

/** While the server's rounds are played, only the player's taps are computed here, and only to be shown. */
export const CommandLoop = {
  tick(world: BattleWorld): void {
    if (!world.isEnd) castTaps(world, true);
  },
};
