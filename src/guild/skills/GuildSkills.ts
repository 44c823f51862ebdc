import { readJson } from '../../core/base/readJson';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { HeroClass } from '../../data/HeroClass';
import { RedDotKey } from '../../data/RedDotKey';
import { EntityFactory } from '../../net/entity/EntityFactory';
import type { GuildSkillInfo } from '../../net/records/GuildSkillInfo';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { GuildModule } from '../GuildModule';
import { GuildSkillProxy } from './GuildSkillProxy';
import { type GuildSkillRow, GuildSkillTable, type SkillNeed } from './skillTables';

/** Kinds above it are senior. */
export const JUNIOR_KINDS = 8;

export enum SkillGrade {
  Junior = 0,
  Senior = 1,
}

export const gradeOf = (kind: number): SkillGrade => (kind > JUNIOR_KINDS ? SkillGrade.Senior : SkillGrade.Junior);

/** What the step costs: [[kind, code, amount], …]. */
export const priceOf = ({ costs }: GuildSkillRow): number[][] =>
  [...(costs?.entites ?? [])].map(({ kind, code, num }) => [kind, code, num]);

/** The dots of the classes stand in the order of `HeroClass`. */
const { Warrior, Shooter } = HeroClass;
const classes = Array.from({ length: Shooter }, (_, i): HeroClass => Warrior + i);
const dotOf = (classId: HeroClass): RedDotKey => RedDotKey.GuildSkills + classId;

type Steps = Map<number, GuildSkillRow>;
/** Class, kind, level. */
type Tree = Map<HeroClass, Map<number, Steps>>;

/** What the player has learnt in the guild: each class of heroes has its skills, and they stay when the player leaves. */
export class GuildSkills {
  /** By class, the level of each kind. */
  skillList: readonly { classId: HeroClass; levels: Readonly<Record<number, number>> }[] = [];
  /** So far; each costs more than the one before. */
  resetCount = 0;
  /** The server has told it. Who has learnt nothing has an empty list all the same. */
  isKnown = false;
  private tree?: Tree;

  // Who has looked at the skills is not reminded of them before there is more to pay with, also after a logout.
  private isDotMuted = false;
  private isDotEnabled = true;
  private lastCoins = 0;

  onLogin(): void {
    this.tree = undefined; // the tables may be new
    const dots = RedDotMgr.Ins;
    dots.addDotChildren(RedDotKey.GuildSkills, classes.map(dotOf));
    for (const classId of classes) dots.registerDotCheck(dotOf(classId), () => this.hasSkillUpgrade(classId));
    RoleCounterStore.Ins.on(CurrencyType.GuildCoin, this.onCoinsChanged, this);
  }

  onLogout(): void {
    RoleCounterStore.Ins.off(CurrencyType.GuildCoin, this.onCoinsChanged, this);
  }

  clear(): void {
    this.skillList = [];
    this.resetCount = 0;
    this.isKnown = false;
  }

  requestInfo(): void {
    GuildSkillProxy.Ins.requestSkillInfo();
  }

  /** All that there is: nothing means that the player has learnt nothing. */
  setInfo({ skillList = [], resetCount = 0 }: Partial<GuildSkillInfo> = {}): void {
    this.skillList = skillList.map(({ classId, levels }) => ({
      classId,
      levels: readJson(levels, 'Guild skills') ?? {},
    }));
    this.resetCount = resetCount;
    this.isKnown = true;
    this.refreshSkillDots();
  }

  // ---------------------------------------------------------------- levels

  private get skillTree(): Tree {
    return (this.tree ??= growTree());
  }

  /** The kinds of a class with their steps, in the order of the table. */
  kindsOf(classId: HeroClass): ReadonlyMap<number, ReadonlyMap<number, GuildSkillRow>> {
    return this.skillTree.get(classId) ?? new Map();
  }

  rowOf(classId: HeroClass, kind: number, level: number): GuildSkillRow | undefined {
    return this.skillTree.get(classId)?.get(kind)?.get(level);
  }

  getSkillLevel(classId: HeroClass, kind: number): number {
    if (kind < 1) return 0;
    return this.skillList.find(each => each.classId === classId)?.levels[kind] ?? 0;
  }

  /** Whether the other skills of the class are far enough for that step. */
  checkSkillConditions(classId: HeroClass, kind: number, level: number): boolean {
    const row = this.rowOf(classId, kind, level);
    if (!row) return false;
    const isMet = ([needed, needLevel]: SkillNeed) => this.getSkillLevel(classId, needed) >= needLevel;
    return (row.condition ?? []).every(isMet) && (!row.anyCondition?.length || row.anyCondition.some(isMet));
  }

  checkCost(row: GuildSkillRow): boolean {
    return EntityFactory.Ins.checkCost(priceOf(row));
  }

  // ---------------------------------------------------------------- red dots

  /** Something of the class, or of one grade of it, can be learnt, and the player has not looked since it could be paid. */
  hasSkillUpgrade(classId: HeroClass, grade?: SkillGrade): boolean {
    if (!GuildModule.Ins.isInGuild() || this.isDotMuted || !this.isDotEnabled) return false;
    return [...this.kindsOf(classId)].some(([kind, steps]) => {
      if (grade !== undefined && gradeOf(kind) !== grade) return false;
      const level = this.getSkillLevel(classId, kind);
      const next = steps.get(level + 1);
      if (!next) return false;
      const needsOthers = kind > JUNIOR_KINDS || level === 0;
      return (!needsOthers || this.checkSkillConditions(classId, kind, next.level)) && this.checkCost(next);
    });
  }

  refreshSkillDots(): void {
    for (const classId of classes) RedDotMgr.Ins.refreshDot(dotOf(classId));
  }

  /** The player has looked at the skills. */
  muteDots(): void {
    this.isDotMuted = true;
    this.refreshSkillDots();
  }

  /** What the player has now is nothing new. */
  syncSkillCurrency(): void {
    this.lastCoins = coins();
  }

  private onCoinsChanged(): void {
    const before = this.lastCoins;
    this.lastCoins = coins();
    if (!before || this.lastCoins > before) {
      this.isDotEnabled = true;
      this.isDotMuted = false;
    } else {
      this.isDotEnabled = !this.isDotMuted;
    }
    this.refreshSkillDots();
  }
}

const coins = () => RoleCounterStore.Ins.getCounter(CurrencyType.GuildCoin);

function growTree(): Tree {
  const tree: Tree = new Map();
  for (const row of GuildSkillTable.store.getValues()) {
    const kinds = tree.get(row.classId) ?? new Map<number, Steps>();
    const steps = kinds.get(row.kind) ?? new Map<number, GuildSkillRow>();
    tree.set(row.classId, kinds.set(row.kind, steps.set(row.level, row)));
  }
  return tree;
}
