import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';
import { HeroModelTable } from './HeroModelTable';
import { HeroModuleEventType } from './HeroModuleEventType';
import { HeroTable } from './HeroTable';

/** The player's heroes. It announces `HeroModuleEventType`. */
@RegisterManager
@RegisterClass('HeroModule')
export class HeroModule extends BaseManager {
  static get Ins() {
    return single(HeroModule);
  }

  private _starExp = 0;

  /** Points for the heroes in the handbook. */
  get starExp(): number {
    return this._starExp;
  }

  override onLogout(): void {
    this._starExp = 0;
  }

  setStarExp(exp: number): void {
    this._starExp = exp;
    this.emit(HeroModuleEventType.StarExpChanged);
  }

  addStarExp(exp: number): void {
    this.setStarExp(this._starExp + exp);
  }

  /** Nothing for an unknown code. */
  heroName(code: number): string | undefined {
    return HeroModelTable.get(HeroTable.get(code)?.modelId ?? 0)?.name;
  }
}
