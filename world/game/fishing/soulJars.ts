import { listOf } from '../../../src/core/base/readJson';
import { EssenceGearMsg } from '../../../src/fishing/EssenceGearMsg';
import { EssenceGearTable, SpiritTable } from '../../../src/fishing/fishingTables';
import { raisedInJar } from '../../../src/fishing/gear/jarRules';
import { filled, thingsIn } from '../../tables/filled';
import { Heroes } from '../hero/heroes';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge } from '../things';
import { SoulFishing } from './fishing';
import { rowOf, type Spirit } from './riverSpirits';

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const TOO_FEW_ITEMS = { err: 10006 };

interface Jar {
  readonly heroUuid: string;
  level: number;
  readonly breakLevels: number[];
  /** By `SpiritKind`. */
  readonly kinds: Record<number, { slots: { pos: number; uuid: string }[] }>;
}

const levelRow = ({ level }: Jar) => filled(EssenceGearTable).get(level);

/** The soul jars of a player's heroes. */
export class SoulJars {
  private readonly jars = new Map<string, Jar>();

  constructor(private readonly player: Player) {}

  /** Those that were ever used. */
  get all(): Jar[] {
    return [...this.jars.values()];
  }

  ofHero(heroUuid: string): Jar {
    const jar = this.jars.get(heroUuid) ?? { heroUuid, level: 1, breakLevels: [], kinds: {} };
    this.jars.set(heroUuid, jar);
    return jar;
  }

  levelOf(heroUuid: string): number {
    return this.jars.get(heroUuid)?.level ?? 1;
  }

  isWorn(uuid: string): boolean {
    return this.all.some(({ kinds }) =>
      Object.values(kinds).some(({ slots }) => slots.some(slot => slot.uuid === uuid)),
    );
  }

  /** The spirits in it, each with its place. */
  spiritsOf(heroUuid: string): (Spirit & { pos: number })[] {
    const { spirits } = this.player.get(SoulFishing);
    const slots = Object.values(this.jars.get(heroUuid)?.kinds ?? {}).flatMap(({ slots }) => slots);
    return slots.flatMap(({ pos, uuid }) => {
      const spirit = spirits.find(each => each.uuid === uuid);
      return spirit ? [{ ...spirit, pos }] : [];
    });
  }

  /** What the hero gains by them. */
  attrsOf(heroUuid: string): (readonly [id: number, value: number])[] {
    const spirits = this.spiritsOf(heroUuid);
    if (!spirits.length) return [];
    filled(EssenceGearTable); // for `raisedInJar`
    const attrs = spirits.flatMap(spirit => Object.entries(spirit.attrs).map(([id, value]) => [+id, value] as const));
    return raisedInJar(attrs, this.levelOf(heroUuid), this.player.get(SoulFishing).jarBonus);
  }

  /** False where it has no place. */
  put(heroUuid: string, spirit: Spirit, pos: number): boolean {
    const jar = this.ofHero(heroUuid);
    const { kind } = rowOf(spirit);
    const [, room = 0] = listOf(levelRow(jar)?.kindSlots).find(([each]) => each === kind) ?? [];
    if (pos < 1 || pos > room || this.isWorn(spirit.uuid)) return false;
    const others = jar.kinds[kind]?.slots.filter(slot => slot.pos !== pos) ?? [];
    jar.kinds[kind] = { slots: [...others, { pos, uuid: spirit.uuid }] };
    return true;
  }

  /** For players who have come further: a spirit of that quality swims in the jar of each of these heroes. */
  dress(heroUuids: readonly string[], quality: number): void {
    const fishing = this.player.get(SoulFishing);
    const rows = [...filled(SpiritTable).store.getValues()].filter(row => row.quality === quality);
    for (const [i, heroUuid] of heroUuids.entries()) {
      const spirit = fishing.rise(rows[i % rows.length]!.code);
      fishing.spirits.push(spirit);
      this.put(heroUuid, spirit, 1);
    }
  }

  remove(heroUuid: string): void {
    this.jars.delete(heroUuid);
  }

  takeOut(heroUuid: string, uuid: string): boolean {
    const list = Object.values(this.ofHero(heroUuid).kinds).find(({ slots }) => slots.some(slot => slot.uuid === uuid));
    if (list) list.slots = list.slots.filter(slot => slot.uuid !== uuid);
    return list !== undefined;
  }
}

/** The hero is stronger or weaker than before. */
function changed(player: Player, heroUuid: string) {
  player.get(Heroes).onGearChanged(heroUuid);
  return { gearInfo: player.get(SoulJars).ofHero(heroUuid) };
}

export const soulJars = answers(EssenceGearMsg, {
  getAll: (_request, player) => ({ gearInfo: player.get(SoulJars).all }),
  wear({ heroUuid, fishUuid, pos }, player) {
    const spirit = player.get(SoulFishing).spirits.find(({ uuid }) => uuid === fishUuid);
    const isPut = spirit && player.get(Heroes).find(heroUuid) && player.get(SoulJars).put(heroUuid, spirit, pos);
    return isPut ? changed(player, heroUuid) : REFUSED;
  },
  takeOff({ heroUuid, fishUuid }, player) {
    const isOut = player.get(Heroes).find(heroUuid) && player.get(SoulJars).takeOut(heroUuid, fishUuid);
    return isOut ? changed(player, heroUuid) : REFUSED;
  },
  levelUp({ heroUuid }, player) {
    if (!player.get(Heroes).find(heroUuid)) return REFUSED;
    const jar = player.get(SoulJars).ofHero(heroUuid);
    const { nextLevel = 0 } = levelRow(jar) ?? {};
    const breakCost = thingsIn(EssenceGearTable, jar.level, 'breakCost');
    const isBreak = breakCost.length > 0 && !jar.breakLevels.includes(jar.level);
    if (!nextLevel && !isBreak) return REFUSED;
    const cost = charge(player, (isBreak ? breakCost : thingsIn(EssenceGearTable, jar.level, 'cost')).slice(0, 1));
    if (!cost) return TOO_FEW_ITEMS;
    if (isBreak) jar.breakLevels.push(jar.level);
    else jar.level = nextLevel;
    return { cost, ...changed(player, heroUuid) };
  },
});
