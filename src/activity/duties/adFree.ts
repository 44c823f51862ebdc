import { EATYE } from '../../data/EATYE';
import { cardOf } from '../purchase/card/cardOf';

/** The player has bought this activity's card, and it still counts. */
export const isCardActive = (actId: number): boolean => cardOf(actId)?.isActive ?? false;

/** For some days the player gets the rewards of adverts without them. */
export const isAdFree = (): boolean => isCardActive(EATYE.Act9);
