import { BaseManager } from '../../../core/base/BaseManager';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RegisterManager } from '../../../core/base/RegisterManager';
import { single } from '../../../core/base/single';
import { RuneModule } from '../../../equip/rune/RuneModule';

/**
 * Teams with a purpose of their own, whose heroes wear other things there. The server hasn't told of any yet. It announces
 * `LineupModuleEventType`.
 */
@RegisterManager
@RegisterClass('LineupModule')
export class LineupModule extends BaseManager {
  static get Ins() {
    return single(LineupModule);
  }

  /** Uuids by the number of the slot. Without a line-up the hero wears what it always does. */
  runesOfSlot(_teamId: number, heroUuid: string): (string | undefined)[] {
    const uuids: string[] = [];
    for (const [pos, rune] of RuneModule.Ins.getWornRunes(heroUuid).slots) if (rune) uuids[pos] = rune.uuid;
    return uuids;
  }

  clearSlotRunes(_teamId: number, _heroUuid: string): void {}
}
