import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { HeroAltarModuleEventType } from './HeroAltarModuleEventType';
import type { SAltarInfo } from './HeroAltarMsg';

/** The altars as the server has last told of them. */
@RegisterManager
@RegisterClass('HeroAltarModule')
export class HeroAltarModule extends BaseManager {
  static get Ins() {
    return single(HeroAltarModule);
  }

  private readonly altars = new Map<number, SAltarInfo>();

  override onLogout(): void {
    this.altars.clear();
  }

  getInfo(typ: number): SAltarInfo | undefined {
    return this.altars.get(typ);
  }

  updateInfo(info: SAltarInfo): void {
    this.altars.set(info.typ, info);
    this.emit(HeroAltarModuleEventType.InfoChanged, info);
  }
}
