import { Logger } from '../core/log/Logger';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import type { HeroClass } from '../data/HeroClass';
import { AvatarTable } from '../data/tables/AvatarTable';
import { avatarHero, codeOfKind, LAST_STAR, rowsOfKind } from './growth/heroRules';
import type { HandbookInfo, HeroCollectEntry, HeroKindEntry } from './HeroMsg';
import { type HeroRow, HeroTable } from './HeroTable';
import { StarExpRewardTable } from './handbook/StarExpRewardTable';
import { SoulCastState } from './soul/SoulCastState';

/** On the player's device: the `avatarKey` that they have seen. */
export const SEEN_AVATARS = 'seenHeroAvatars';

/** 图鉴: every hero code that the player ever had, and what they got for it. */
export class HeroHandbook {
  /** The next list of codes takes the place of all that are known: a conversion takes codes away. */
  replaceCollection = false;
  /** The heroes that unlock pictures for the player's own head, as counted last. */
  avatarKey = '';
  info?: HandbookInfo;

  private readonly _collection = new Map<number, HeroCollectEntry>();
  private readonly byKind = new Map<number, Set<number>>();
  private readonly transformLevels = new Map<number, number>();
  private activated = new Set<number>();
  private _unactivatedClasses: readonly HeroClass[] = [];

  clear(): void {
    this.clearCollection();
    this.transformLevels.clear();
    this.setInfo(undefined);
    this.replaceCollection = false;
    this.avatarKey = '';
  }

  // ---------------------------------------------------------------- what the server says

  setCollection(entries?: readonly HeroCollectEntry[], kinds?: readonly HeroKindEntry[]): void {
    if (entries && this.replaceCollection) this.clearCollection();
    if (kinds && this.replaceCollection) this.transformLevels.clear();
    this.replaceCollection = false;
    for (const entry of entries ?? []) this.collect(entry);
    for (const { heroKind, transformLevel } of kinds ?? []) this.transformLevels.set(heroKind, transformLevel);
    this.countClasses();
  }

  setInfo(info: HandbookInfo | undefined): void {
    this.info = info;
    this.activated = new Set(info?.activatedCodes?.map(Number));
    this.countClasses();
  }

  private collect(entry: HeroCollectEntry): void {
    const { code } = entry;
    const kind = HeroTable.get(code)?.heroKind;
    if (kind === undefined) {
      Logger.error(`The handbook holds the unknown hero ${code}`);
      return;
    }
    this._collection.set(code, entry);
    this.byKind.set(kind, (this.byKind.get(kind) ?? new Set()).add(code));
  }

  private clearCollection(): void {
    this._collection.clear();
    this.byKind.clear();
  }

  private countClasses(): void {
    const classes = this.unactivated([...this._collection.keys()]).map(({ heroClass }) => heroClass);
    this._unactivatedClasses = this.info ? [...new Set(classes)].filter(Boolean) : [];
  }

  // ---------------------------------------------------------------- codes

  get collection(): ReadonlyMap<number, HeroCollectEntry> {
    return this._collection;
  }

  get collectedKinds(): ReadonlySet<number> {
    return new Set(this.byKind.keys());
  }

  /** Classes with a code that the player could activate. */
  get unactivatedClasses(): readonly HeroClass[] {
    return this._unactivatedClasses;
  }

  isNotActivated(code: number): boolean {
    return !this.activated.has(code);
  }

  /** No code of the same hero is activated. */
  isKindUnactivated(code: number): boolean {
    return rowsOfKind(HeroTable.get(code)?.heroKind ?? 0).every(row => this.isNotActivated(row.code));
  }

  /** Of the same hero; 0 when the player has none to activate. */
  lowestUnactivatedCode(code: number): number {
    const collected = this.byKind.get(HeroTable.get(code)?.heroKind ?? 0) ?? [];
    const [first, ...others] = this.unactivated([...collected]);
    return others.reduce((lowest, row) => (row.initStar < lowest!.initStar ? row : lowest), first)?.code ?? 0;
  }

  /** What a void hero becomes when it is bound can't be activated. */
  private unactivated(codes: readonly number[]): HeroRow[] {
    const rows = codes.flatMap(code => (this.isNotActivated(code) ? (HeroTable.get(code) ?? []) : []));
    return rows.filter(row => !row.bindType || !row.initStar);
  }

  // ---------------------------------------------------------------- rewards

  isStarRewardClaimed(id: number): boolean {
    return this.info?.claimedStarRewards?.includes(id) ?? false;
  }

  /** The highest stage of soul casting that a hero of the kind has reached. */
  kindTransformLevel(heroKind: number): number {
    return this.transformLevels.get(heroKind) ?? 0;
  }

  lastTransformReward(heroKind: number): number {
    return Math.max(0, ...this.claimedLevels(heroKind));
  }

  /** The stage whose reward the player can claim now, or 0. */
  nextTransformReward(heroKind: number): number {
    const reached = this.kindTransformLevel(heroKind);
    if (this.isNotActivated(codeOfKind(heroKind, LAST_STAR))) return 0;
    const claimed = this.claimedLevels(heroKind);
    return SoulCastState.breakStages.find(stage => stage <= reached && !claimed.includes(stage)) ?? 0;
  }

  private claimedLevels(heroKind: number): readonly number[] {
    return this.info?.kindRewards?.getByKey(heroKind)?.claimedLevels ?? [];
  }

  // ---------------------------------------------------------------- red dots

  /** A code can be activated, or a kind's reward claimed. */
  hasNews(): boolean {
    if (!this.info) return false;
    if (this.unactivated([...this._collection.keys()]).length) return true;
    return [...this.transformLevels].some(([kind, level]) => {
      const isVoid = HeroTable.get(codeOfKind(kind, 0))?.bindType !== 0;
      return !isVoid && this.claimedLevels(kind).length < SoulCastState.realmOf(level);
    });
  }

  /** The next reward for points is reached. */
  hasStarReward(): boolean {
    if (!this.info) return false;
    const claimed = Math.max(0, ...(this.info.claimedStarRewards ?? []));
    const next = StarExpRewardTable.store.find(({ id }) => id > claimed);
    return next !== undefined && this.info.starExp >= next.id;
  }

  /** There are pictures for the player's own head that they haven't seen. */
  hasNewAvatar(): boolean {
    const kinds = AvatarTable.store
      .getValues()
      .toArray()
      .map(({ subType }) => subType);
    const unlocked = kinds.filter(kind => {
      const row = avatarHero(kind);
      return row && this._collection.has(row.code);
    });
    this.avatarKey = unlocked
      .sort((a, b) => a - b)
      .map(kind => `_${kind}`)
      .join('');
    return this.avatarKey !== (UserCacheMgr.Ins.getValue<string>(SEEN_AVATARS) ?? '');
  }
}
