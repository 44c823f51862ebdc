import { randomUUID } from 'node:crypto';
import type { Thing } from '../../../src/bag/item/ItemTable';
import { listOf } from '../../../src/core/base/readJson';
import { ConfigTable } from '../../../src/core/tables/ConfigTable';
import { SkillTable } from '../../../src/data/tables/SkillTable';
import type { UuidNum } from '../../../src/net/records/SEntity';
import { ToyMsg } from '../../../src/treasure/ToyMsg';
import * as rules from '../../../src/treasure/toyRules';
import { type Attr, ToyExtTable, ToyListTable, ToySoulLevelTable, ToyTable } from '../../../src/treasure/toyTables';
import { now } from '../../clock';
import { filled } from '../../tables/filled';
import { Lineups } from '../battle/lineups';
import { Heroes, type KeptHero, kindOf } from '../hero/heroes';
import type { Player } from '../server/Player';
import { attrsIn, newAttr, type RandomAttr, type RandomAttrs, rolledAttr } from './treasureAttrs';

/** Plain treasures of a code, or a single one that somebody wears or that has become something of its own. */
export interface Treasure {
  readonly uuid: string;
  code: number;
  num: number;
  heroUuid: string;
  randomAttrs: RandomAttrs;
  /** Of soul casting, from 1, and how many breakthroughs it has had. */
  level: number;
  stars: number;
  /** What soul casting has taken so far. */
  spent: readonly Thing[];
}

const tables = [ConfigTable, SkillTable, ToyTable, ToyExtTable, ToyListTable, ToySoulLevelTable];
const GOLDEN = 0.6180339887;

export const hasAttrs = ({ randomAttrs }: Treasure) => Object.keys(randomAttrs).length > 0;
const isFresh = (toy: Treasure) => toy.level === 1 && !toy.stars && !hasAttrs(toy);
export const isPlain = (toy: Treasure) => isFresh(toy) && !toy.heroUuid;

const newStack = (code: number, num: number): Treasure => ({
  uuid: randomUUID(),
  code,
  num,
  heroUuid: '',
  randomAttrs: {},
  level: 1,
  stars: 0,
  spent: [],
});

/** A player's treasures. */
export class Treasures {
  private toys: Treasure[] = [];
  readonly entries: { code: number; num: number; dt: number }[] = [];
  readonly activatedCodes: number[] = [];

  constructor(private readonly player: Player) {
    for (const table of tables) filled<object>(table);
  }

  get records() {
    return this.toys.map(recordOf);
  }

  get worn() {
    return this.toys.filter(({ heroUuid }) => heroUuid).map(recordOf);
  }

  find(uuid: string): Treasure | undefined {
    return this.toys.find(toy => toy.uuid === uuid);
  }

  // ---------------------------------------------------------------- stacks

  private stackOf(code: number): Treasure | undefined {
    return this.toys.find(toy => toy.code === code && isPlain(toy));
  }

  /** The stack that they come to. */
  add(code: number, num: number): Treasure {
    this.collect(code);
    const known = this.stackOf(code);
    if (known) {
      known.num += num;
      return known;
    }
    const stack = newStack(code, num);
    this.toys.push(stack);
    return stack;
  }

  count(code: number): number {
    return this.stackOf(code)?.num ?? 0;
  }

  /** There are enough. */
  take(parts: readonly UuidNum[]) {
    for (const { uuid, num } of parts) this.find(uuid)!.num -= num;
    this.toys = this.toys.filter(({ num }) => num > 0);
    return { toys: parts };
  }

  takeOfCode(code: number, num: number) {
    return this.take([{ uuid: this.stackOf(code)!.uuid, num }]);
  }

  /**
   * Changes one of each, apart from its stack; a plain one lies in a stack again afterwards. Gives all records that are
   * others now, with `num` 0 for those that are gone.
   */
  change(toys: readonly Treasure[], apply: (...singles: Treasure[]) => void) {
    const singles = toys.map(toy => this.lift(toy));
    const wearers = singles.map(({ heroUuid }) => heroUuid);
    apply(...singles);
    const stacks = singles.map(single => this.lay(single));
    const heroes = this.player.get(Heroes);
    for (const uuid of new Set([...wearers, ...singles.map(({ heroUuid }) => heroUuid)])) heroes.onGearChanged(uuid);
    return [...new Set([...singles, ...toys, ...stacks])].map(recordOf);
  }

  private lift(toy: Treasure): Treasure {
    if (toy.num > 1) {
      toy.num--;
      return { ...toy, uuid: randomUUID(), num: 1 };
    }
    this.toys = this.toys.filter(other => other !== toy);
    return toy;
  }

  private lay(single: Treasure): Treasure {
    const stack = isPlain(single) && this.stackOf(single.code);
    if (!stack) {
      this.toys.push(single);
      return single;
    }
    stack.num++;
    single.num = 0;
    this.player.get(Lineups).onRenamed(single.uuid, stack.uuid);
    return stack;
  }

  // ---------------------------------------------------------------- what heroes wear

  wornBy(heroUuid: string): Treasure | undefined {
    return this.toys.find(toy => toy.heroUuid === heroUuid);
  }

  attrsOf(hero: KeptHero): Attr[] {
    const toy = this.wornBy(hero.uuid);
    if (!toy) return [];
    const { baseAttrs, exclusiveAttrs } = ToyTable.get(toy.code)!;
    const random = Object.values(toy.randomAttrs).map(
      ({ entryId, attrValue }): Attr => [ToyExtTable.get(entryId)!.attrType, attrValue],
    );
    const own = isMeantFor(toy, hero) ? listOf(exclusiveAttrs) : [];
    const soul = [rules.soulLevelRow(toy), rules.breakRow(toy)].flatMap(row => listOf(row?.attrs));
    return [...listOf(baseAttrs), ...own, ...random, ...soul];
  }

  skillsOf(hero: KeptHero): number[] {
    const toy = this.wornBy(hero.uuid);
    return toy && isMeantFor(toy, hero) ? [rules.skillOf(toy) ?? []].flat() : [];
  }

  // ---------------------------------------------------------------- random attributes

  private rolls = 0;

  /** The same ones for every player, spread evenly over all that can come. */
  roll(): RandomAttr {
    return rolledAttr(() => (++this.rolls * GOLDEN) % 1);
  }

  /** For players who have come further: one with these random attributes, in `ToyExtTable`. */
  addForged(code: number, entries: readonly number[], heroUuid = ''): void {
    this.collect(code);
    const attrs = entries.map((entryId, i) => [i + 1, newAttr(entryId, 0.6)] as const);
    this.toys.push({ ...newStack(code, 1), randomAttrs: attrsIn(attrs), heroUuid });
  }

  // ---------------------------------------------------------------- handbook

  collect(code: number): void {
    if (this.entries.some(entry => entry.code === code)) return;
    const entry = { code, num: 1, dt: now() };
    this.entries.push(entry);
    this.player.push(ToyMsg, 'handbookPush', { entries: [entry] });
  }
}

export function recordOf(toy: Treasure) {
  const { spent: _, ...record } = toy;
  return { ...record, fresh: isFresh(toy) };
}

/** Some are made for one hero, and give others only the half of it. */
const isMeantFor = ({ code }: Treasure, hero: KeptHero): boolean =>
  [0, kindOf(hero)].includes(ToyTable.get(code)!.exclusiveHeroKind);
