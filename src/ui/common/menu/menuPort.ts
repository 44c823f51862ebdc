import type { BattleType } from '../../../data/BattleType';
import { port } from '../../../engine/port';

/** What the menu needs of the battles. They fill it when they start. */
export const menuPort = port({
  isBattleRunning: (_type: BattleType): boolean => false,
});
