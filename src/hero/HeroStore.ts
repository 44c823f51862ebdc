import { BaseManager } from '../core/base/BaseManager';
import { OpenValueType } from '../core/enums/OpenValueType';
import { Logger } from '../core/log/Logger';
import { FunctionOpenMgr } from '../core/open/FunctionOpenMgr';
import type { Hero } from '../net/records/Hero';
import { HeroModuleEventType } from './HeroModuleEventType';
import { HeroTable } from './HeroTable';

/** Whether a hero may join something, and what the player is told when not. */
export interface HeroLock {
  locked: boolean;
  tip: string;
}

/**
 * The player's heroes as the server sends them, and where they stand. Only the server changes a record; each one that
 * comes takes the place of the one before.
 */
export abstract class HeroStore extends BaseManager {
  /** Positions of the main team, and of every other one. */
  readonly maxPos: number = 5;
  readonly teamSize: number = 5;

  /** By uuid, in the order in which they came. */
  private readonly records = new Map<string, Hero>();
  private readonly posToUuid = new Map<number, string>();
  private readonly uuidToPos = new Map<string, number>();
  private readonly _kindToUuid = new Map<number, string>();
  private readonly _boundMap = new Map<string, string>();

  protected abstract refreshRosterDots(): void;

  protected clearHeroes(): void {
    for (const map of [this.records, this.posToUuid, this.uuidToPos, this._kindToUuid, this._boundMap]) map.clear();
  }

  // ---------------------------------------------------------------- who is there

  getHero(uuid: string): Hero | undefined {
    return this.records.get(uuid);
  }

  get heroes(): Hero[] {
    return [...this.records.values()];
  }

  readonly heroCount = (): number => this.records.size;

  hasKind(heroKind: number): boolean {
    return this._kindToUuid.has(heroKind);
  }

  /** The last one that came of each kind of hero. */
  get kindToUuid(): ReadonlyMap<number, string> {
    return this._kindToUuid;
  }

  heroOfKind(heroKind: number): Hero | undefined {
    return this.getHero(this._kindToUuid.get(heroKind) ?? '');
  }

  /** Void heroes and whom they are bound to, both ways. */
  get boundMap(): ReadonlyMap<string, string> {
    return this._boundMap;
  }

  /** 0 when there are fewer heroes. */
  nthHighestLevel(n = 5): number {
    const levels = this.heroes.map(({ level }) => level).sort((a, b) => b - a);
    return levels[n - 1] ?? 0;
  }

  // ---------------------------------------------------------------- the main team

  /** In the order of their positions. */
  placedHeroes(): Hero[] {
    return this.posArray.flatMap(uuid => this.getHero(uuid ?? '') ?? []);
  }

  get placedCount(): number {
    return this.uuidToPos.size;
  }

  /** The first element stands on position 1. */
  get posArray(): (string | undefined)[] {
    return Array.from({ length: this.maxPos }, (_, i) => this.posToUuid.get(i + 1));
  }

  /** Positions by uuid. */
  posMap(): Map<string, number> {
    return new Map(this.uuidToPos);
  }

  /** 0 when there is none. */
  get firstFreePos(): number {
    return this.placedCount < this.maxPos ? this.posArray.indexOf(undefined) + 1 : 0;
  }

  isPlaced(uuid: string): boolean {
    return this.uuidToPos.has(uuid);
  }

  /** Placed heroes can't be chosen for something else. */
  lockCheck(uuid = ''): HeroLock {
    const hero = this.getHero(uuid);
    if (!hero) return { locked: true, tip: '该灵将不存在' };
    return hero.pos ? { locked: true, tip: '该灵将已上阵' } : { locked: false, tip: '' };
  }

  // ---------------------------------------------------------------- changes

  addHero(hero: Hero | undefined): void {
    if (hero) this.addHeroes([hero]);
  }

  /** New ones, and those that have changed. */
  addHeroes(heroes: readonly Hero[] = []): void {
    if (!heroes.length) return;
    const count = this.heroCount();
    for (const hero of heroes) this.put(hero);
    this.onChanged(count);
  }

  /** These are all that there are. */
  protected setHeroes(heroes: readonly Hero[] = []): void {
    const count = this.heroCount();
    const listed = new Set(heroes.map(({ uuid }) => uuid));
    for (const uuid of [...this.records.keys()]) if (!listed.has(uuid)) this.drop(uuid);
    for (const hero of heroes) this.put(hero);
    this.onChanged(count);
  }

  removeHero(uuid: string): void {
    const count = this.heroCount();
    this.drop(uuid);
    this.onChanged(count);
  }

  /** All dots at once: they look at all heroes and at the bag. */
  private onChanged(countBefore: number): void {
    if (this.heroCount() !== countBefore) FunctionOpenMgr.Ins.notifyValue(OpenValueType.HeroCount);
    this.refreshRosterDots();
    this.emit(HeroModuleEventType.HeroesChanged);
  }

  private put(hero: Hero): void {
    const { uuid, code } = hero;
    const kind = HeroTable.get(code)?.heroKind;
    if (kind === undefined) {
      Logger.error(`The hero ${uuid} has the unknown code ${code}`);
      return;
    }
    const before = this.records.get(uuid);
    this.records.set(uuid, hero);
    this.bind(uuid, before?.boundHeroUuid, hero.boundHeroUuid);
    if (before) this.leaveKind(before, kind);
    this._kindToUuid.set(kind, uuid);
    this.place(uuid, hero.pos);
    if (!before) this.emit(HeroModuleEventType.RosterChanged);
  }

  private drop(uuid: string): void {
    const hero = this.records.get(uuid);
    if (!hero) return;
    this.records.delete(uuid);
    this.bind(uuid, this._boundMap.get(uuid), '');
    this.leaveKind(hero);
    this.leavePosition(uuid);
    this.emit(HeroModuleEventType.RosterChanged);
  }

  /** Each hero's record tells of the binding. The partner may be bound to another one by now. */
  private bind(uuid: string, before = '', now = ''): void {
    if (before === now) return;
    if (this._boundMap.get(uuid) === before) this._boundMap.delete(uuid);
    if (this._boundMap.get(before) === uuid) this._boundMap.delete(before);
    if (now) this._boundMap.set(uuid, now).set(now, uuid);
  }

  /** Another hero stands for the kind from now on, if there is one. */
  private leaveKind({ uuid, code }: Hero, newKind?: number): void {
    const kind = HeroTable.get(code)?.heroKind ?? 0;
    if (kind === newKind || this._kindToUuid.get(kind) !== uuid) return;
    this._kindToUuid.delete(kind);
    for (const other of this.records.values()) {
      if (other.uuid !== uuid && HeroTable.get(other.code)?.heroKind === kind) this._kindToUuid.set(kind, other.uuid);
    }
  }

  /** Who stood there before keeps its own entry until its record comes. */
  private place(uuid: string, pos: number): void {
    const before = this.uuidToPos.get(uuid);
    if (before !== pos) this.leavePosition(uuid);
    if (pos) {
      this.posToUuid.set(pos, uuid);
      this.uuidToPos.set(uuid, pos);
    }
    if (pos || before) this.emit(HeroModuleEventType.PositionsChanged);
  }

  private leavePosition(uuid: string): void {
    const pos = this.uuidToPos.get(uuid);
    if (pos && this.posToUuid.get(pos) === uuid) this.posToUuid.delete(pos);
    this.uuidToPos.delete(uuid);
  }
}
