import { randomUUID } from 'node:crypto';
import { ItemTable, type Thing } from '../../../src/bag/item/ItemTable';
import { EntityType } from '../../../src/data/EntityType';
import { copyWith } from '../../../src/net/message/copyWith';
import type { Sent } from '../../../src/net/message/message';
import { ProtoCodec } from '../../../src/net/message/ProtoCodec';
import { Magical } from '../../../src/net/records/Magical';
import type { UuidNum } from '../../../src/net/records/SEntity';
import { MagicMsg } from '../../../src/treasure/magic/MagicMsg';
import * as rules from '../../../src/treasure/magic/magicRules';
import {
  type Attr,
  MagicEntryTable,
  MagicGrowthTable,
  MagicLevelTable,
  MagicRealmSkillTable,
  MagicSoulLevelTable,
  MagicSoulRealmTable,
  MagicSoulSectionTable,
  MagicTable,
  MagicTraitPoolTable,
  MagicType,
} from '../../../src/treasure/magic/magicTables';
import { now } from '../../clock';
import { filled } from '../../tables/filled';
import type { Player } from '../server/Player';
import { summed } from '../things';

/** What the rules of growth read. */
const tables = [
  ItemTable,
  MagicTable,
  MagicLevelTable,
  MagicEntryTable,
  MagicGrowthTable,
  MagicTraitPoolTable,
  MagicSoulLevelTable,
  MagicSoulSectionTable,
  MagicSoulRealmTable,
  MagicRealmSkillTable,
];

const POSITIONS = [1, 2, 3, 4];
/** Materials for stars and for levels. */
const STAR_STONE = 110000011;
const STEEL = 110000003;

/** What was put into a weapon, which a reset gives back. */
class Invested {
  growth: readonly Thing[] = [];
  souls: readonly Thing[] = [];

  constructor(readonly origin: Magical) {}
}

/** A player's divine weapons. */
export class Weapons {
  private weapons: Magical[] = [];
  private readonly invested = new Map<string, Invested>();
  /** How many there were: each has other traits. */
  private made = 0;
  /** Of the handbook: the highest star that a weapon ever had, and those that were activated. */
  readonly entries = new Map<number, { code: number; num: number; dt: number }>();
  readonly claims: Record<number, { claimedStars: number[] }> = {};

  constructor(private readonly player: Player) {
    for (const table of tables) filled<object>(table);
  }

  get all(): readonly Magical[] {
    return this.weapons;
  }

  find(uuid: string): Magical | undefined {
    return this.weapons.find(weapon => weapon.uuid === uuid);
  }

  // ---------------------------------------------------------------- coming and going

  /** Equal materials share a record, which comes with the number that was added. A weapon may keep another one's traits. */
  add(code: number, num: number, entry?: Magical['entry']): Magical[] {
    const { kind } = MagicTable.get(code)!;
    if (kind === MagicType.Normal) return Array.from({ length: num }, () => this.forge(code, entry));
    let stack = this.weapons.find(weapon => weapon.code === code);
    if (stack) stack.num += num;
    else this.weapons.push((stack = ProtoCodec.create(Magical, { uuid: randomUUID(), code, num, fresh: true })));
    return [ProtoCodec.create(Magical, { ...stack, num })];
  }

  private forge(code: number, entry: Sent<typeof Magical>['entry'] = this.newEntries(code)): Magical {
    const weapon = ProtoCodec.create(Magical, { uuid: randomUUID(), code, level: 1, num: 1, fresh: true, entry });
    this.weapons.push(weapon);
    this.collect(weapon);
    return weapon;
  }

  private newEntries(code: number) {
    const [, counts] = MagicTable.get(code)!.traitPool!;
    const traits = rules.poolTraits(code);
    const [count = 0] = counts[this.made % counts.length]!;
    const first = this.made++ * 3;
    return Object.fromEntries(
      POSITIONS.map((position, i) => {
        const isOn = i < count;
        return [position, { id: isOn ? traits[(first + i) % traits.length]! : 0, traitOn: isOn }];
      }),
    );
  }

  /** The weapons, if there are so many of each and all of them will do. */
  materials(parts: readonly UuidNum[] = [], willDo: (weapon: Magical) => boolean): Magical[] | undefined {
    const weapons = parts.flatMap(({ uuid, num }) => {
      const weapon = this.find(uuid);
      return weapon && num > 0 && num <= weapon.num && willDo(weapon) ? weapon : [];
    });
    return parts.length && new Set(weapons).size === parts.length ? weapons : undefined;
  }

  take(parts: readonly UuidNum[]) {
    for (const { uuid, num } of parts) this.find(uuid)!.num -= num;
    this.weapons = this.weapons.filter(({ num }) => num > 0);
    return { magicals: parts };
  }

  // ---------------------------------------------------------------- growing

  /** Notes what a step has taken. */
  invest(weapon: Magical, kind: 'growth' | 'souls', things: readonly Thing[]): void {
    weapon.fresh = false;
    const invested = this.investedIn(weapon);
    invested[kind] = summed([...invested[kind], ...things]);
  }

  investedIn(weapon: Magical): Invested {
    const known =
      this.invested.get(weapon.uuid) ?? new Invested(ProtoCodec.create(Magical, { ...weapon, fresh: true }));
    this.invested.set(weapon.uuid, known);
    return known;
  }

  /** As it was at first; whoever wears it keeps it. */
  renew(weapon: Magical): Magical {
    const renewed = copyWith(this.investedIn(weapon).origin, { heroUuid: weapon.heroUuid });
    this.weapons = this.weapons.map(each => (each === weapon ? renewed : each));
    this.invested.delete(weapon.uuid);
    return renewed;
  }

  /** For players who have come further: the weapon has all its stars. A reset gives back what they cost. */
  raise(weapon: Magical, level: number): void {
    const star = rules.maxEntryLevel();
    const upTo = (last: number, costOf: (step: number) => number) =>
      Array.from({ length: last }, (_, i) => costOf(i + 1)).reduce((sum, cost) => sum + cost, 0);
    const stars = POSITIONS.map(position => upTo(star, step => rules.entryNeedNum(position, step)));
    const exp = upTo(level, step => rules.levelRow(weapon.code, step)!.exp);
    const steel = MagicTable.get(STEEL)!;
    this.invest(weapon, 'growth', [
      [EntityType.Magic, STAR_STONE, stars.reduce((sum, num) => sum + num)],
      [EntityType.Magic, STEEL, Math.ceil(exp / steel.expValue)],
    ]);
    for (const [, entry] of rules.entriesOf(weapon)) entry.level = star;
    Object.assign(weapon, { level, star });
    this.collect(weapon);
  }

  collect({ code, star }: Magical): void {
    const known = this.entries.get(code);
    if (known && known.num >= star) return;
    const entry = { code, num: star, dt: now() };
    this.entries.set(code, entry);
    this.player.push(MagicMsg, 'handbookPush', { entries: [entry] });
  }

  // ---------------------------------------------------------------- what heroes wear

  wornBy(heroUuid: string): Magical | undefined {
    return this.weapons.find(weapon => weapon.heroUuid === heroUuid);
  }

  /** Also out of another hero's hand. Gives all whose gear has changed. */
  wear(weapon: Magical, heroUuid: string): string[] {
    const before = this.wornBy(heroUuid);
    if (before) before.heroUuid = '';
    const heroes = [weapon.heroUuid, heroUuid];
    weapon.heroUuid = heroUuid;
    return heroes;
  }

  attrsOf(heroUuid: string): readonly Attr[] {
    const weapon = this.wornBy(heroUuid);
    return weapon ? rules.attrsOf(weapon) : [];
  }

  skillsOf(heroUuid: string): readonly number[] {
    const weapon = this.wornBy(heroUuid);
    return weapon ? rules.traitsOf(weapon).flatMap(({ skill }) => skill || []) : [];
  }
}
