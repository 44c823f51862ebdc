import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';

/** 符文: the player's runes. The server hasn't told of any yet. */
@RegisterManager
@RegisterClass('RuneModule')
export class RuneModule extends BaseManager {
  static get Ins() {
    return single(RuneModule);
  }

  /** Red dot: a rune can be composed. */
  checkCombineDot(): boolean {
    return false;
  }
}
