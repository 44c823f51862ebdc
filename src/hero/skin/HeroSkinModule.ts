import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { EntityType } from '../../data/EntityType';
import { Quality } from '../../data/Quality';
import { RedDotKey } from '../../data/RedDotKey';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { Hero, HeroSkin } from '../../net/records/Hero';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { HeroModelTable } from '../HeroModelTable';
import { HeroModule } from '../HeroModule';
import { HeroSkinModuleEventType } from './HeroSkinModuleEventType';
import type { HeroSkinBook } from './HeroSkinMsg';
import { HeroSkinProxy } from './HeroSkinProxy';
import { type HeroSkinRow, HeroSkinTable } from './HeroSkinTable';
import { HeroSkinUtil } from './HeroSkinUtil';

const { HeroPlacedExtra, HeroCollection, SkinCollection, HeroSkinNew, AvatarSettings, AvatarHeroSkin } = RedDotKey;

/** On the player's device: codes of the skins whose pictures for their own head they have seen. */
const SEEN_SKINS = 'seenHeroSkins';

/** The skins that the player has for their heroes. It announces `HeroSkinModuleEventType`. */
@RegisterManager
@RegisterClass('HeroSkinModule')
export class HeroSkinModule extends BaseManager {
  static get Ins() {
    return single(HeroSkinModule);
  }

  private readonly skins = new Map<string, HeroSkin>();
  /** Of several skins of one code the last one that came. */
  private readonly uuidByCode = new Map<number, string>();
  /** By code: every skin that the player ever had. */
  readonly books = new Map<number, HeroSkinBook>();
  /** Codes that are activated in the handbook. */
  private activeIds: ReadonlySet<number> = new Set();
  private seenSkins = new Set<number>();

  override onLogin(): void {
    this.loadCache();
    const dots = RedDotMgr.Ins;
    dots.addDotChildren(HeroCollection, SkinCollection);
    dots.addDotChildren(SkinCollection, HeroSkinNew);
    dots.addDotChildren(AvatarSettings, AvatarHeroSkin);
    dots.registerDotCheck(HeroSkinNew, this.hasUnactivated, this);
    dots.registerDotCheck(AvatarHeroSkin, this.hasNewSkin, this);
    HeroSkinProxy.Ins.requestInfo();
  }

  override onLogout(): void {
    for (const known of [this.skins, this.uuidByCode, this.books]) known.clear();
    this.activeIds = new Set();
  }

  /** While the connection was lost, an answer may have been too. */
  override onReset(isNewDay: boolean): void {
    if (!isNewDay) HeroSkinProxy.Ins.requestInfo();
  }

  // ---------------------------------------------------------------- what the player has

  skinByUuid(uuid: string): HeroSkin | undefined {
    return this.skins.get(uuid);
  }

  getUuidByCode(code: number): string | undefined {
    return this.uuidByCode.get(code);
  }

  getSkinByCode(code: number): HeroSkin | undefined {
    return this.skinByUuid(this.getUuidByCode(code) ?? '');
  }

  /** What the hero wears. */
  skinOn({ uuid, dermaCode }: Pick<Hero, 'uuid' | 'dermaCode'>): HeroSkin | undefined {
    const isWorn = ({ code, heroUuid }: HeroSkin) => code === dermaCode && heroUuid === uuid;
    return [...this.skins.values()].find(isWorn) ?? this.getSkinByCode(dermaCode);
  }

  addSkin(skin: HeroSkin): void {
    this.setSkins([skin]);
  }

  /** New ones, and those that have changed; with `isAll` there are no others. */
  setSkins(skins: readonly HeroSkin[] = [], isAll = false): void {
    const hasChanged = skins.length > 0 || (isAll && this.skins.size > 0);
    if (isAll) for (const known of [this.skins, this.uuidByCode]) known.clear();
    for (const skin of skins) {
      this.skins.set(skin.uuid, skin);
      this.uuidByCode.set(skin.code, skin.uuid);
    }
    if (hasChanged) this.onSkinsChanged();
  }

  removeSkin(uuid: string): void {
    const skin = this.skins.get(uuid);
    if (!skin) return;
    this.skins.delete(uuid);
    const other = [...this.skins.values()].findLast(({ code }) => code === skin.code);
    if (other) this.uuidByCode.set(skin.code, other.uuid);
    else this.uuidByCode.delete(skin.code);
    this.onSkinsChanged();
  }

  private onSkinsChanged(): void {
    this.emit(HeroSkinModuleEventType.SkinChanged);
    for (const key of [HeroPlacedExtra, HeroSkinNew, AvatarHeroSkin]) RedDotMgr.Ins.refreshDot(key);
  }

  // ---------------------------------------------------------------- what they could have

  /** The player doesn't have it and can pay for it. Without a price it isn't for sale. */
  canUnlock(skin: HeroSkinRow | number): boolean {
    const row = typeof skin === 'number' ? HeroSkinTable.get(skin) : skin;
    return Boolean(row?.costs?.length) && !this.getSkinByCode(row!.code) && EntityFactory.Ins.checkCost(row!.costs!);
  }

  /** Red dot: the player could unlock a skin of that hero. */
  hasUnlockableSkin(heroCode: number): boolean {
    return HeroSkinUtil.skinsOfHero(heroCode).some(row => this.canUnlock(row));
  }

  // ---------------------------------------------------------------- handbook

  /** One entry for each skin that can be collected. */
  getBookList() {
    const rows = HeroSkinTable.store.getValues().toArray();
    return rows.flatMap(({ code, isShow }) =>
      isShow && HeroModelTable.get(code) ? [{ kind: EntityType.HeroSkin, code, quality: Quality.Blue }] : [],
    );
  }

  setBooks(books: readonly HeroSkinBook[] = []): void {
    if (!books.length) return;
    for (const book of books) this.books.set(book.code, book);
    this.emit(HeroSkinModuleEventType.BookChanged);
  }

  isActivated(code: number): boolean {
    return this.activeIds.has(code);
  }

  setActiveIds(codes: readonly (number | bigint)[] = []): void {
    this.activeIds = new Set(codes.map(Number));
    RedDotMgr.Ins.refreshDot(HeroSkinNew);
  }

  /** `args` are those of the request. */
  onBookActivated(codes: readonly (number | bigint)[] | undefined, starExp: number, args: readonly unknown[]): void {
    HeroModule.Ins.addStarExp(starExp);
    this.setActiveIds(codes);
    this.emit(HeroSkinModuleEventType.BookActivated, ...args);
  }

  /** Red dot: the player could activate one in the handbook. */
  hasUnactivated(): boolean {
    return this.getBookList().some(({ code }) => this.getSkinByCode(code) && !this.isActivated(code));
  }

  // ---------------------------------------------------------------- pictures for the player's own head

  override loadCache(): void {
    this.seenSkins = new Set(UserCacheMgr.Ins.getData<number[]>(SEEN_SKINS));
  }

  override saveCache(): void {
    UserCacheMgr.Ins.setData(SEEN_SKINS, [...this.seenSkins]);
  }

  isNewSkin(code: number): boolean {
    return !this.seenSkins.has(code) && this.getSkinByCode(code) !== undefined;
  }

  /** Red dot: there are pictures that the player hasn't seen. */
  hasNewSkin(): boolean {
    return [...this.uuidByCode.keys()].some(code => this.isNewSkin(code));
  }

  /** By default all that the player has. */
  markSeen(codes: Iterable<number> = this.uuidByCode.keys()): void {
    for (const code of codes) if (this.getSkinByCode(code)) this.seenSkins.add(code);
    this.saveCache();
    RedDotMgr.Ins.refreshDot(AvatarHeroSkin);
  }
}
