import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { JumpMgr } from '../../core/open/JumpMgr';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { FeatureId } from '../../data/FeatureId';
import { RedDotKey } from '../../data/RedDotKey';
import { RoleModule } from '../../player/RoleModule';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { ShopCacheVo } from './ShopCacheVo';
import { ShopEntry } from './ShopEntry';
import { type ShopItemRow, ShopItemTable, ShopLimitType, ShopUnlockType } from './ShopItemTable';
import { ShopModuleEventType } from './ShopModuleEventType';
import type { GoodsRecord, ShopInfo } from './ShopMsg';
import { ShopProxy } from './ShopProxy';
import { ShopType } from './ShopType';

/** What a shop offered when the server last spoke of it. */
export interface Shop extends ShopInfo {
  kind: ShopType;
}

/** Of one kind of goods: how many the player could buy now, and for how much. */
export interface Buyable {
  unitPrice: number;
  total: number;
  num: number;
}

/** More than anybody can buy. */
const UNLIMITED = 999_999_999;

const jumps: readonly (readonly [FeatureId, () => void])[] = [
  [FeatureId.BlackMarket, () => ShopEntry.Ins.open({ shopType: ShopType.BlackMarket })],
  [FeatureId.TimeSpaceShop, () => ShopEntry.Ins.open({ shopType: ShopType.TimeSpace })],
  [FeatureId.Feature3023, () => ShopEntry.Ins.open({ shopType: ShopType.Mystery })],
];

/**
 * What the shops offer, and what the player has bought there. The server owns them all. It announces
 * `ShopModuleEventType`. `ShopEntry` opens their windows.
 */
@RegisterManager
@RegisterClass('ShopModule')
export class ShopModule extends BaseManager {
  static get Ins() {
    return single(ShopModule);
  }

  cacheVo = new ShopCacheVo();
  private readonly shops = new Map<ShopType, Shop>();
  private _curShop?: Shop;

  // ---------------------------------------------------------------- login and logout

  override loadCache(): void {
    this.cacheVo = UserCacheMgr.Ins.getData<ShopCacheVo>('ShopCacheVo') ?? new ShopCacheVo();
  }

  override saveCache(): void {
    UserCacheMgr.Ins.setData('ShopCacheVo', this.cacheVo);
  }

  override onLogin(): void {
    this.loadCache();
    for (const [feature, open] of jumps) JumpMgr.Ins.registerJump(feature, open);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.BlackMarket, this.hasNews, this, FeatureId.BlackMarket);
    this.requestShop(ShopType.BlackMarket);
  }

  /** Purchases count anew in all of them. The one that the player stands in comes last, and so stays the current one. */
  override onReset(): void {
    const { kind = ShopType.BlackMarket } = this.curShop ?? {};
    const others = new Set([ShopType.BlackMarket, ...this.shops.keys()]);
    others.delete(kind);
    for (const type of [...others, kind]) this.requestShop(type);
  }

  override onLogout(): void {
    this.shops.clear();
    this._curShop = undefined;
  }

  // ---------------------------------------------------------------- what is known

  /** Nothing before the server has spoken of it. */
  getShop(type: ShopType): Shop | undefined {
    return this.shops.get(type);
  }

  /** The one that the server spoke of last, whoever asked for it. */
  get curShop(): Shop | undefined {
    return this._curShop;
  }

  get goodsRecords(): readonly GoodsRecord[] {
    return this._curShop?.goodsList ?? [];
  }

  get autoBuyIds(): readonly number[] {
    return this._curShop?.autoBuy?.goodsIds ?? [];
  }

  setShopInfo(type: ShopType, info: ShopInfo | undefined): void {
    if (!info) return;
    this._curShop = Object.assign(info, { kind: type });
    this.shops.set(type, this._curShop);
    this.emit(ShopModuleEventType.GoodsUpdated, { shopType: type });
    if (type === ShopType.BlackMarket) RedDotMgr.Ins.refreshDot(RedDotKey.BlackMarket);
  }

  /** Of the goods in that slot, or of those without one. */
  getBoughtNum(goodsId: number, grid = 0): number {
    return this.goodsRecords.find(goods => goods.id === goodsId && goods.grid === grid)?.num ?? 0;
  }

  /** How many the player may buy before the server counts anew. What they may not buy yet has 0. */
  getLimit(goodsId: number): number {
    const row = ShopItemTable.get(goodsId);
    if (!row || !isUnlocked(row)) return 0;
    const [period = ShopLimitType.Unlimit, num = 0] = row.limit;
    return period === ShopLimitType.Unlimit ? UNLIMITED : num;
  }

  /** By what the player has, and by what the limit leaves. */
  getBuyable(goodsId: number, wanted = UNLIMITED, grid = 0): Buyable {
    const row = ShopItemTable.get(goodsId);
    if (!row) return { unitPrice: 0, total: 0, num: 0 };
    const price = row.costList?.entites.first();
    const unitPrice = price?.num ?? 0;
    const affordable = unitPrice > 0 ? Math.floor(price!.hasNum / unitPrice) : UNLIMITED;
    const left = Math.max(0, this.getLimit(goodsId) - this.getBoughtNum(goodsId, grid));
    const num = Math.min(wanted, left, affordable);
    return { unitPrice, total: num * unitPrice, num };
  }

  // ---------------------------------------------------------------- requests

  /** `done` is called when the answer is stored. */
  requestShop(type: ShopType, done?: () => void): void {
    ShopProxy.Ins.sendGet({ kind: type }, done);
  }

  buy(type: ShopType, goodsId: number, num: number, grid = 0): void {
    ShopProxy.Ins.sendBuy({ id: goodsId, num, kind: type, grid });
  }

  /** Several goods at once. */
  buyList(type: ShopType, goods: readonly { id: number; num: number; grid: number }[]): void {
    ShopProxy.Ins.sendBuyList({ kind: type, goods });
  }

  /** Other goods: free ones first, then for a price. */
  refreshShop(type: ShopType, done?: () => void): void {
    ShopProxy.Ins.sendRefresh({ kind: type }, done);
  }

  setAutoBuyList(type: ShopType, goodsIds: readonly number[]): void {
    ShopProxy.Ins.sendAutoBuyList({ kind: type, goodsIds });
  }

  setAutoBuy(type: ShopType, enabled: boolean): void {
    ShopProxy.Ins.sendAutoBuy({ kind: type, enabled });
  }

  // ---------------------------------------------------------------- what the player has looked at

  getSeenDay(type: ShopType): string | undefined {
    return this.cacheVo.seenDays.getByKey(type) ?? undefined;
  }

  setSeenDay(type: ShopType, day: string): void {
    this.cacheVo.seenDays.put(type, day);
    this.saveCache();
  }

  /** The player stands before its goods: until tomorrow there is nothing new. */
  markSeen(type: ShopType): void {
    if (this.getSeenDay(type) === today()) return;
    this.setSeenDay(type, today());
    if (type === ShopType.BlackMarket) RedDotMgr.Ins.refreshDot(RedDotKey.BlackMarket);
  }

  /** Red dot of the black market. */
  private hasNews(): boolean {
    return this.shops.has(ShopType.BlackMarket) && this.getSeenDay(ShopType.BlackMarket) !== today();
  }
}

/** The server's date. */
const today = () => TimeMgr.Ins.formatDate(TimeMgr.Ins.serverTime());

function isUnlocked({ unlock: [condition = ShopUnlockType.None], unlockValue }: ShopItemRow): boolean {
  if (condition === ShopUnlockType.Level) return RoleModule.Ins.getLevel() >= unlockValue;
  if (condition === ShopUnlockType.Vip) return RoleModule.Ins.getVipLevel() >= unlockValue;
  return condition === ShopUnlockType.None;
}
