import { BaseManager } from '../core/base/BaseManager';
import { RegisterClass } from '../core/base/RegisterClass';
import { RegisterManager } from '../core/base/RegisterManager';
import { single } from '../core/base/single';
import { EventDispatcher } from '../core/events/EventDispatcher';
import { Logger } from '../core/log/Logger';
import { JumpMgr } from '../core/open/JumpMgr';
import { EntityType } from '../data/EntityType';
import { FeatureId } from '../data/FeatureId';
import { RedDotKey } from '../data/RedDotKey';
import { drivers } from '../engine/drivers';
import { HeroSkinModule } from '../hero/skin/HeroSkinModule';
import { SkinModule } from '../player/summoner/SkinModule';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { MainStateMgr } from '../ui/state/MainStateMgr';
import { BagEntry, type ItemRecord } from './BagEntry';
import { BagModuleEventType } from './BagModuleEventType';
import { ItemData } from './item/ItemData';
import { ItemSubType } from './item/ItemSubType';
import { ItemTable } from './item/ItemTable';
import { ItemUseMode } from './item/ItemUseMode';

/** Of one item: its code, by how much the amount has changed, and whether the player had none that expires then. */
type ItemWatcher = (sender: EventDispatcher, change: [code: number, num: number, isNew?: boolean]) => void;

/** Milliseconds. */
const UPDATE_PAUSE = 100;
const hiddenTypes: readonly ItemSubType[] = [ItemSubType.HeroShard, ItemSubType.Unlisted];

/** The items that the player has. It announces `BagModuleEventType`. */
@RegisterManager
@RegisterClass('BagModule')
export class BagModule extends BaseManager {
  static get Ins() {
    return single(BagModule);
  }

  /** By code, in the order in which the player got them. */
  private readonly _store = new Map<number, BagEntry[]>();
  /** Their event is the item's code. */
  private readonly watchers = new EventDispatcher();
  private isUpdateDue = false;

  override onLogin(): void {
    JumpMgr.Ins.registerJump(FeatureId.Bag, this.openBag);
    RedDotMgr.Ins.addDotChildren(RedDotKey.Bag, RedDotKey.BagItems);
    RedDotMgr.Ins.registerDotCheck(RedDotKey.BagItems, this.usableCount, this);
  }

  override onLogout(): void {
    this._store.clear();
  }

  // ---------------------------------------------------------------- what is in it

  /** Of all that the player has; 0 for what they have not. */
  itemCount(code: number): number {
    return this._store.get(code)?.reduce((sum, { num }) => sum + num, 0) ?? 0;
  }

  getItem(uuid: string): BagEntry | undefined {
    return this._store.get(Number.parseInt(uuid, 10))?.find(entry => entry.uuid === uuid);
  }

  /** What the tables don't know is left out: the server may be newer than the game. */
  get allEntities(): ItemData[] {
    return this.entries.filter(isKnown).map(toItem);
  }

  /** The best ones first. */
  getByKind(kind: ItemSubType): ItemData[] {
    return this.allEntities
      .filter(({ config }) => config.kind === kind)
      .sort((a, b) => b.quality - a.quality || a.code - b.code);
  }

  hasKind(kind: ItemSubType): boolean {
    return this.entries.some(({ code }) => ItemTable.get(code)?.kind === kind);
  }

  /** For items that unlock a skin: the player has the skin already, or could have it at any time. */
  isSkinOwned(item: ItemData): boolean {
    return item.skin !== undefined && (this.hasSkinOf(item) || item.hasNum > 0);
  }

  /** Another such item would unlock nothing. */
  hasSkinOf({ skin: [kind, code] = [0, 0] }: ItemData): boolean {
    if (kind === EntityType.SummonerSkin) return SkinModule.Ins.hasSkin(code);
    return kind === EntityType.HeroSkin && HeroSkinModule.Ins.getSkinByCode(code) !== undefined;
  }

  /** Red dot: how many items the player could use now. */
  usableCount(): number {
    return this.entries.filter(({ code }) => {
      const row = ItemTable.get(code);
      return row?.useMode === ItemUseMode.Direct && row.showInBag !== 0 && !hiddenTypes.includes(row.kind);
    }).length;
  }

  readonly openBag = (): void => MainStateMgr.Ins.setState(FeatureId.Bag, true);

  private get entries(): BagEntry[] {
    return [...this._store.values()].flat();
  }

  // ---------------------------------------------------------------- changes

  /** Tells at once of each change of one item. */
  watchItem(code: number, handler: ItemWatcher, target: object): void {
    this.watchers.on(code, handler, target);
  }

  unwatchItem(code: number, handler: ItemWatcher, target: object): void {
    this.watchers.off(code, handler, target);
  }

  /** Everything that the player has. */
  setAll(items: readonly ItemRecord[] = []): void {
    const before = [...this._store.keys()].map(code => [code, this.itemCount(code)] as const);
    this._store.clear();
    for (const item of items) this.change(item, Number(item.num ?? 0));
    for (const { code, num } of items) this.watchers.emit(code, code, Number(num ?? 0));
    for (const [code, num] of before) if (!this._store.has(code)) this.watchers.emit(code, code, -num);
    RedDotMgr.Ins.refreshDot(RedDotKey.BagItems);
    RedDotMgr.Ins.refreshDot(RedDotKey.Bag);
    this.updateLater();
  }

  addItem(item: ItemRecord): void {
    const num = Number(item.num ?? 0);
    const isNew = this.change(item, num);
    this.tellOf(item.code, num, isNew);
  }

  /** What the player has not can't be taken, but those who watch it are told all the same. */
  removeItem(item: ItemRecord): void {
    const num = Number(item.num ?? 0);
    if (this.entryOf(item)) this.change(item, -num);
    this.tellOf(item.code, -num);
  }

  /** These are now all that the player has of the items among them. */
  setItems(items: readonly ItemRecord[]): void {
    const seen = new Set<number>();
    for (const item of items) {
      if (!seen.has(item.code)) this._store.delete(item.code);
      seen.add(item.code);
      this.addItem(item);
    }
  }

  setItem(item: ItemRecord): void {
    this.setItems([item]);
  }

  private entryOf({ code, expireAt = 0 }: ItemRecord): BagEntry | undefined {
    return this._store.get(code)?.find(entry => entry.expireAt === expireAt);
  }

  /** True when there was no such entry. What comes to 0 goes; a debt stays until it is paid. */
  private change(item: ItemRecord, num: number): boolean {
    const known = this.entryOf(item);
    const entry = known ?? new BagEntry(item);
    entry.num += num;
    const entries = [...(this._store.get(item.code) ?? []), ...(known ? [] : [entry])];
    const left = entries.filter(({ num }) => num !== 0);
    if (left.length) this._store.set(item.code, left);
    else this._store.delete(item.code);
    return !known;
  }

  private tellOf(code: number, num: number, isNew?: boolean): void {
    this.updateLater();
    this.watchers.emit(code, code, num, isNew);
    RedDotMgr.Ins.refreshDot(RedDotKey.BagItems);
  }

  /** A reward may change dozens of items, and whole windows are drawn anew. */
  private updateLater(): void {
    if (this.isUpdateDue) return;
    this.isUpdateDue = true;
    drivers.clock.setTimeout(() => {
      this.isUpdateDue = false;
      this.emit(BagModuleEventType.Update);
    }, UPDATE_PAUSE);
  }
}

function toItem(entry: BagEntry): ItemData {
  const item = new ItemData();
  item.init(entry);
  return item;
}

function isKnown({ code }: BagEntry): boolean {
  const isKnown = ItemTable.get(code) !== undefined;
  if (!isKnown) Logger.warn(`The bag holds the unknown item ${code}`);
  return isKnown;
}
