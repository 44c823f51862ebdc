import { BaseManager } from '../../../core/base/BaseManager';
import { RegisterClass } from '../../../core/base/RegisterClass';
import { RegisterManager } from '../../../core/base/RegisterManager';
import { single } from '../../../core/base/single';
import { RuneModule } from '../../../equip/rune/RuneModule';
import { RuneType } from '../../../equip/rune/RuneType';
import type { Rune } from '../../../net/records/Rune';

export interface SwapChoice {
  /** The uuid of the rune that is put in or the code of the blueprint, or 0. */
  put: string | number;
  /** It may be gone by now. */
  rune?: Rune;
  blueprint: number;
  /** A rune's code or a blueprint's; 0 while nothing is chosen. */
  result: number;
  /** The attribute that a rune of the last level will have. */
  customAttrId: number;
}

/**
 * What the player puts into the window of a rune activity, and what it is to become. `RuneType.AttrPicked` tells of a
 * change: the windows draw it, and the chooser closes.
 */
@RegisterManager
@RegisterClass('RuneSwapModule')
export class RuneSwapModule extends BaseManager {
  static get Ins() {
    return single(RuneSwapModule);
  }

  private put: string | number = 0;
  private result = 0;
  private customAttrId = 0;

  override onLogout(): void {
    this.forget();
  }

  get choice(): SwapChoice {
    const { put, result, customAttrId } = this;
    const thing = typeof put === 'string' ? { rune: RuneModule.Ins.getRune(put), blueprint: 0 } : { blueprint: put };
    return { put, ...thing, result, customAttrId };
  }

  /** A rune in the place of another one keeps the result, and so does a blueprint. */
  putIn(put: string | number): void {
    if (!this.put || typeof put !== typeof this.put) this.result = 0;
    this.put = put;
    RuneModule.Ins.emit(RuneType.AttrPicked);
  }

  choose(result: number, customAttrId = 0): void {
    this.result = result;
    this.customAttrId = customAttrId;
    RuneModule.Ins.emit(RuneType.AttrPicked);
  }

  /** That has become another one. The player may have put in something else meanwhile. */
  takeOut(put: unknown): void {
    if (put === this.put) this.forget();
  }

  forget(): void {
    this.put = this.result = this.customAttrId = 0;
  }
}
