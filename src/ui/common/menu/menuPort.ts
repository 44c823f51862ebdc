import type { BattleType } from '../../../data/BattleType';

/** What the menu needs of the battles. They fill it when they start. */
export const menuPort = {
  isBattleRunning: (_type: BattleType): boolean => false,
};
