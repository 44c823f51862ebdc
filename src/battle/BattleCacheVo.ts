import { RegisterClass } from '../core/base/RegisterClass';

/** What the player's device keeps of the battles. */
@RegisterClass('BattleCacheVo')
export class BattleCacheVo {
  speed = 1;
}
