import { single } from '../core/base/single';
import type { BattleType } from '../data/BattleType';
import type { BattleCommand } from './BattleCommand';

/** Commands on their way into the running battles. As long as no battle is fought here, nobody takes them. */
export class BattleCmdQueue {
  static get Ins() {
    return single(BattleCmdQueue);
  }

  push(_battle: BattleType, _command: BattleCommand): void {}
}
