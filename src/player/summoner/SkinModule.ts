import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { EntityType } from '../../data/EntityType';
import { RedDotKey } from '../../data/RedDotKey';
import { type SummonerSkinRow, SummonerSkinTable } from '../../data/tables/SummonerSkinTable';
import { HeroModelTable } from '../../hero/HeroModelTable';
import { HeroModule } from '../../hero/HeroModule';
import type { SummonerInfo, SummonerSkin } from '../../net/records/Summoner';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import type { OwnedSkin } from './SkinMsg';
import { SkinProxy } from './SkinProxy';
import { SummonerModule } from './SummonerModule';
import { SummonerModuleEventType } from './SummonerModuleEventType';
import { canPay, watchPrices } from './wares';

/** The summoner's skins. It announces `SummonerModuleEventType`. */
@RegisterManager
@RegisterClass('SkinModule')
export class SkinModule extends BaseManager {
  static get Ins() {
    return single(SkinModule);
  }

  /** By code. */
  private readonly owned = new Map<number, OwnedSkin>();
  /** What can be worn, by uuid. */
  private readonly skinItems = new Map<string, SummonerSkin>();
  /** Codes that the player was rewarded for. */
  private claimed: readonly number[] = [];

  override onLogin(): void {
    RedDotMgr.Ins.addDotChildren(RedDotKey.SkinCollection, RedDotKey.SummonerSkinNew);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.SummonerSkinNew, this.hasUnclaimed, this);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.SummonerSkinBuy, this.hasActivatableSkin, this);
    this.untilLogout(watchPrices(shownRows(), this.refreshSkinDot, this));
    SkinProxy.Ins.requestSkinList();
  }

  override onLogout(): void {
    this.owned.clear();
    this.skinItems.clear();
    this.claimed = [];
  }

  /** Skins may have come while the connection was down. */
  override onReset(isNewDay: boolean): void {
    if (!isNewDay) SkinProxy.Ins.requestSkinList();
  }

  /** The server may leave out what everybody has. */
  hasSkin(code: number): boolean {
    return this.owned.has(code) || code === usualSkin();
  }

  getSkin(uuid: string): SummonerSkin | undefined {
    return this.skinItems.get(uuid);
  }

  getSkinUuid(code: number): string | undefined {
    return [...this.skinItems.values()].find(skin => skin.code === code)?.uuid;
  }

  isWorn(code: number): boolean {
    return code === (SummonerModule.Ins.info?.skin || usualSkin());
  }

  isClaimed(code: number): boolean {
    return this.claimed.includes(code);
  }

  /** The skeleton of a skin; 0 is the usual look. */
  getModelOf(code: number): string {
    return HeroModelTable.get(code || usualSkin())?.spine ?? '';
  }

  getWornModel(): string {
    return this.getModelOf(SummonerModule.Ins.info?.skin ?? 0);
  }

  /** Everything that the game shows. */
  getShownSkins() {
    return shownRows().map(({ code, quality }) => ({ kind: EntityType.SummonerSkin, code, quality }));
  }

  /** The player doesn't have it and can pay for it. */
  canActivate(row: SummonerSkinRow): boolean {
    return !this.hasSkin(row.code) && canPay(row);
  }

  /** Red dot: the player could buy one. */
  hasActivatableSkin(): boolean {
    return shownRows().some(row => this.canActivate(row));
  }

  refreshSkinDot(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.SummonerSkinBuy);
  }

  /** Red dot: the player could be rewarded for one. */
  hasUnclaimed(): boolean {
    return this.getShownSkins().some(({ code }) => this.owned.has(code) && !this.isClaimed(code));
  }

  addOwned(skins: readonly OwnedSkin[] = [], notify = false): void {
    if (!skins.length) return;
    for (const skin of skins) this.owned.set(skin.code, skin);
    if (notify) this.emit(SummonerModuleEventType.SkinListChanged, skins[0]!.code);
    const { AvatarSummonerSkin, SummonerSkinBuy, SummonerSkinNew } = RedDotKey;
    for (const key of [AvatarSummonerSkin, SummonerSkinBuy, SummonerSkinNew]) RedDotMgr.Ins.refreshDot(key);
  }

  putSkinItems(skins: readonly SummonerSkin[] = [], notify = false): void {
    for (const skin of skins) {
      this.skinItems.set(skin.uuid, skin);
      if (notify) this.emit(SummonerModuleEventType.SkinChanged, skin);
    }
  }

  addSkinItem(skin: SummonerSkin): void {
    this.putSkinItems([skin], true);
    RedDotMgr.Ins.refreshDot(RedDotKey.SummonerSkinNew);
  }

  removeSkinItem({ uuid }: { uuid: string }): void {
    this.skinItems.delete(uuid);
  }

  setClaimed(codes: readonly number[] = []): void {
    this.claimed = codes;
    RedDotMgr.Ins.refreshDot(RedDotKey.SummonerSkinNew);
  }

  onWearAnswer({ summoner, skinList }: { summoner?: SummonerInfo; skinList?: readonly SummonerSkin[] }): void {
    if (summoner) SummonerModule.Ins.setInfo(summoner);
    this.putSkinItems(skinList, true);
  }

  /** `args` came along with the request. */
  onClaimAnswer(codes: readonly number[] | undefined, starExp: number, args: unknown[]): void {
    HeroModule.Ins.addStarExp(starExp);
    this.setClaimed(codes);
    this.emit(SummonerModuleEventType.SkinCollectionClaimed, ...args);
  }
}

const shownRows = () =>
  SummonerSkinTable.store
    .getValues()
    .toArray()
    .filter(({ shown }) => shown);

/** Everybody has it; the player's record says 0 for it. */
const usualSkin = () => SummonerSkinTable.store.find(({ defaultSkin }) => defaultSkin === 1)?.code ?? 0;
