import { EATYE } from '../../data/EATYE';
import { ActModule } from '../ActModule';

/** It offers itself each day, as soon as the player has reached it. */
export function checkAutoOpen(): void {
  ActModule.Ins.openOnce(EATYE.Act345);
}
