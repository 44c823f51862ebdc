import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';
import { RedDotKey } from '../data/RedDotKey';
import type { Equip } from '../net/records/Equip';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { EquipModuleEventType } from './EquipModuleEventType';

/** The equipment that the player's heroes wear. It announces `EquipModuleEventType`. */
@RegisterManager
@RegisterClass('EquipModule')
export class EquipModule extends BaseManager {
  static get Ins() {
    return single(EquipModule);
  }

  private readonly equips = new Map<string, Equip>();
  /** The uuids of what each hero wears. */
  private readonly heroEquips = new Map<string, Set<string>>();

  override onLogout(): void {
    this.equips.clear();
    this.heroEquips.clear();
  }

  getEquip(uuid: string): Equip | undefined {
    return this.equips.get(uuid);
  }

  /** In the order of the parts. */
  equipsOfHero(heroUuid: string): Equip[] {
    const worn = [...(this.heroEquips.get(heroUuid) ?? [])];
    return worn.map(uuid => this.equips.get(uuid)!).sort((a, b) => a.code - b.code);
  }

  /** A new piece, or one that has changed. */
  putEquip(equip: Equip, notify = true): void {
    const { uuid, heroUuid } = equip;
    const before = this.equips.get(uuid)?.heroUuid ?? '';
    if (before !== heroUuid) this.heroEquips.get(before)?.delete(uuid);
    this.equips.set(uuid, equip);
    if (heroUuid) this.heroEquips.set(heroUuid, (this.heroEquips.get(heroUuid) ?? new Set()).add(uuid));
    if (notify) this.onChanged();
  }

  putEquips(equips: readonly Equip[] = []): void {
    if (!equips.length) return;
    for (const equip of equips) this.putEquip(equip, false);
    this.onChanged();
  }

  private onChanged(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.EquipPlaced);
    this.emit(EquipModuleEventType.EquipChanged);
  }
}
