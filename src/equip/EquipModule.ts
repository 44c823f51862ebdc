import { BagModule } from '../bag/BagModule';
import { BagModuleEventType } from '../bag/BagModuleEventType';
import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';
import { JumpMgr } from '../core/open/JumpMgr';
import { FeatureId } from '../data/FeatureId';
import { RedDotKey } from '../data/RedDotKey';
import { HeroModule } from '../hero/HeroModule';
import { HeroModuleEventType } from '../hero/HeroModuleEventType';
import type { Equip } from '../net/records/Equip';
import { SummonerModule } from '../player/summoner/SummonerModule';
import { SummonerModuleEventType } from '../player/summoner/SummonerModuleEventType';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { MainStateMgr } from '../ui/state/MainStateMgr';
import type { EventOf } from '../ui/state/mainStatePort';
import { EquipModuleEventType } from './EquipModuleEventType';
import { hasGearDot, heroGear } from './heroGear';

/** Placed heroes whose gear could be better; the second one also counts their levels. */
const dots = [RedDotKey.EquipPlaced, RedDotKey.HeroPlacedGrow] as const;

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

  override onLogin(): void {
    JumpMgr.Ins.registerJump(FeatureId.Equip, this.openEquipment);
    RedDotMgr.Ins.addDotChildren(RedDotKey.MenuEquip, RedDotKey.EquipPlaced);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.EquipPlaced, this.countHeroDots);
    for (const { sender, type } of dotEvents()) this.listen(sender, type, this.refreshDots);
  }

  override onLogout(): void {
    this.equips.clear();
    this.heroEquips.clear();
  }

  private readonly openEquipment = (): void => {
    MainStateMgr.Ins.setState(FeatureId.Equip);
    $showMian();
  };

  private readonly countHeroDots = (): number =>
    HeroModule.Ins.placedHeroes().filter(({ uuid }) => hasGearDot(uuid)).length;

  private refreshDots(): void {
    for (const key of dots) RedDotMgr.Ins.refreshDot(key);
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
    if (notify) this.emit(EquipModuleEventType.EquipChanged);
  }

  putEquips(equips: readonly Equip[] = []): void {
    if (!equips.length) return;
    for (const equip of equips) this.putEquip(equip, false);
    this.emit(EquipModuleEventType.EquipChanged);
  }

  removeEquip(uuid: string): void {
    const equip = this.equips.get(uuid);
    if (!equip) return;
    this.equips.delete(uuid);
    this.heroEquips.get(equip.heroUuid)?.delete(uuid);
    this.emit(EquipModuleEventType.EquipChanged);
  }
}

/** After which the dots may be others. */
const dotEvents = (): EventOf[] => [
  ...[...heroGear.values()].map(gear => gear.changed()),
  { sender: BagModule.Ins, type: BagModuleEventType.Update },
  { sender: HeroModule.Ins, type: HeroModuleEventType.PositionsChanged },
  { sender: SummonerModule.Ins, type: SummonerModuleEventType.InfoChanged },
];
