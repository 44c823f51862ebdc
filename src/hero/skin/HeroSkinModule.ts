import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import type { HeroSkin } from '../../net/records/Hero';

/** The skins that the player has for their heroes. */
@RegisterManager
@RegisterClass('HeroSkinModule')
export class HeroSkinModule extends BaseManager {
  static get Ins() {
    return single(HeroSkinModule);
  }

  private readonly skins = new Map<string, HeroSkin>();

  override onLogout(): void {
    this.skins.clear();
  }

  skinByUuid(uuid: string): HeroSkin | undefined {
    return this.skins.get(uuid);
  }

  getSkinByCode(code: number): HeroSkin | undefined {
    return [...this.skins.values()].find(skin => skin.code === code);
  }

  addSkin(skin: HeroSkin): void {
    this.skins.set(skin.uuid, skin);
  }

  removeSkin(uuid: string): void {
    this.skins.delete(uuid);
  }

  /** Red dot: the player could unlock a skin of that hero. */
  hasUnlockableSkin(_heroCode: number): boolean {
    return false;
  }
}
