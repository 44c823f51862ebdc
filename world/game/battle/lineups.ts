/*
 * Keeps up to five named line-ups for a player and answers the requests that show, rename, save
 * and assign them. A line-up stores only uuids: who stands where, whose level is borrowed and
 * which gear is worn. `allows` checks this against what the player owns before it is stored. Each
 * time a line-up is shown, `recordOf` makes the copies anew from the present heroes and gear, so
 * growth shows by itself and lost things drop out. Gear that has got another uuid is found through
 * the renames noted in `onRenamed`.
 */
import { type LineupGearRef, LineupMsg, type LineupSlotInfo } from '../../../src/battle/formation/lineup/LineupMsg';
import { listOf } from '../../../src/core/base/readJson';
import { RuneSlotTable, RuneTable } from '../../../src/equip/rune/runeTables';
import { EssenceGearTable } from '../../../src/fishing/fishingTables';
import { raisedInJar, roomFor } from '../../../src/fishing/gear/jarRules';
import * as weaponRules from '../../../src/treasure/magic/magicRules';
import { ToyExtTable, ToyTable } from '../../../src/treasure/toyTables';
import { filled } from '../../tables/filled';
import { Adventure } from '../adventure/adventure';
import { Equipment } from '../equip/equip';
import { Runes } from '../equip/runes';
import { SoulFishing } from '../fishing/fishing';
import { rowOf as spiritRow } from '../fishing/riverSpirits';
import { SoulJars } from '../fishing/soulJars';
import { Heroes, TEAM_SIZE } from '../hero/heroes';
import { attrsOf, powerOf } from '../hero/heroStats';
import { sharedAttrs } from '../hero/sharedAttrs';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { Treasures } from '../treasure/ownTreasures';
import { Weapons } from '../treasure/Weapons';

type Attr = readonly [id: number, value: number];
type Slots = readonly LineupSlotInfo[];
type Ref = Pick<LineupGearRef, 'uuid' | 'pos'>;

const REFUSED = { err: 1 };
const LINEUPS = 5;

const areDifferent = (values: readonly unknown[]) => new Set(values).size === values.length;
/**
 * Object keys are texts, so the ids are turned back into numbers.
 */
const pairs = (attrs: Readonly<Record<number, number>>) =>
  Object.entries(attrs).map(([id, value]): Attr => [Number(id), value]);

/** The same for things that differ only in where they are. */
const sortOf = (thing: object) => JSON.stringify({ ...thing, uuid: '', num: 0, heroUuid: '', pos: 0 });

/**
 * Toys and magicals come without a position. The 0 gives them the same shape as runes and fishes,
 * so that all four can be counted and copied alike.
 */
const placeless = (uuids: readonly string[] = []): Ref[] => uuids.map(uuid => ({ uuid, pos: 0 }));
/** What the hero shall wear there, by the fields of the line-up's record. */
const gearOf = ({ heroArtifactUuids, magicalUuids, runeUuidInfos, fishUuidInfos }: LineupSlotInfo) => ({
  toys: placeless(heroArtifactUuids),
  magicals: placeless(magicalUuids),
  runes: runeUuidInfos ?? [],
  fishes: fishUuidInfos ?? [],
});
/**
 * `owned` must have the same keys, since `hasAll` takes them from there and looks them up in
 * `gearOf`.
 */
type Gear = keyof ReturnType<typeof gearOf>;

/** Teams with copies of the player's heroes and gear. The things themselves stay where they are. */
export class Lineups {
  private readonly teams = new Map<number, { teamName: string; slots: Slots }>();
  /**
   * By `funcId`. The value may be 0, see `setLineupFunc`.
   */
  readonly teamOfFunc = new Map<number, number>();
  /** By the uuid that a thing had before it came to lie in a stack, or left one. */
  private readonly newUuids = new Map<string, string>();

  constructor(private readonly player: Player) {
    // Filled here once, because the methods below read rows from these tables directly.
    for (const table of [RuneTable, RuneSlotTable, EssenceGearTable, ToyTable, ToyExtTable]) filled<object>(table);
  }

  get records() {
    return [...this.teams.keys()].map(teamId => this.recordOf(teamId));
  }

  get funcTeams() {
    return [...this.teamOfFunc].map(([funcId, teamId]) => ({ funcId, teamId }));
  }

  keep(teamId: number, changes: { teamName?: string; slots?: Slots }): void {
    // The order matters: defaults first, then what is kept, then the changes. Renaming therefore
    // keeps the slots, saving keeps the name, and a line-up that is only renamed begins with no
    // slots.
    this.teams.set(teamId, { teamName: '', slots: [], ...this.teams.get(teamId), ...changes });
  }

  /** Where the partner stands whom the hero can't stand with any longer. */
  leave(hero: string, partner: string): void {
    for (const [teamId, { slots }] of this.teams) {
      const isShared = slots.some(({ heroUuid }) => heroUuid === partner);
      // Only the hero's slot goes, the partner's stays. Setting a key that the Map already has
      // doesn't make the loop visit it again.
      if (isShared) this.keep(teamId, { slots: slots.filter(({ heroUuid }) => heroUuid !== hero) });
    }
  }

  /** Heroes have grown or wear something else, and so do their copies. */
  onHeroesChanged(): void {
    if (this.teams.size) this.player.push(LineupMsg, 'lineupsPush', { teams: this.records });
  }

  /** Whoever wears a copy of the thing goes on wearing it. */
  onRenamed(uuid: string, newUuid: string): void {
    this.newUuids.set(uuid, newUuid);
  }

  /**
   * Follows one rename after the other: with a to b and b to c noted, a gives c. The renames must
   * not lead back in a circle, or this wouldn't end.
   */
  private currentUuid(uuid: string): string {
    const newUuid = this.newUuids.get(uuid);
    return newUuid ? this.currentUuid(newUuid) : uuid;
  }

  /** All that the player owns, whoever wears it. */
  private get owned() {
    // The maps are built anew for each access, so callers take `owned` once and hold on to it.
    const byUuid = <Thing extends { uuid: string }>(things: readonly Thing[]) =>
      new Map(things.map(thing => [thing.uuid, thing]));
    // Spirits get a `num` of 1, so that `hasAll` can add them up like things that lie in stacks.
    return {
      toys: byUuid(this.player.get(Treasures).records),
      magicals: byUuid(this.player.get(Weapons).all.filter(weaponRules.isWearable)),
      runes: byUuid(this.player.get(Runes).all),
      fishes: byUuid(this.player.get(SoulFishing).spirits.map(spirit => ({ ...spirit, num: 1 }))),
    };
  }

  // ---------------------------------------------------------------- what may be

  allows(slots: Slots): boolean {
    // The order of the checks counts: `hasAll` refuses gear that the player doesn't own, and
    // `fits` relies on that when it looks things up without asking whether they exist. `mapUuid`
    // is the hero whose level is borrowed; it must be the player's, and can serve one slot only.
    const heroes = this.player.get(Heroes);
    const places = slots.map(({ pos }) => pos);
    return (
      slots.length > 0 &&
      heroes.fitTogether(slots.map(({ heroUuid }) => heroUuid)) &&
      slots.every(({ heroUuid, mapUuid }) => heroUuid && heroes.find(mapUuid)) &&
      areDifferent(slots.map(({ mapUuid }) => mapUuid)) &&
      areDifferent(places) &&
      places.every(pos => pos >= 1 && pos <= TEAM_SIZE) &&
      this.hasAll(slots) &&
      slots.every(slot => this.fits(slot))
    );
  }

  /** As many as the heroes shall wear, whether they lie in a stack or the main team wears them. */
  private hasAll(slots: Slots): boolean {
    const { owned } = this;
    return (Object.keys(owned) as Gear[]).every(gear => {
      // How many of each sort are still free. Stacks of 2 and 1 of the same sort make 3, whichever
      // uuid is asked for: three heroes may wear one, and the fourth finds 0 and is refused.
      const left = new Map<string, number>();
      for (const thing of owned[gear].values()) left.set(sortOf(thing), (left.get(sortOf(thing)) ?? 0) + thing.num);
      return slots.every(slot =>
        gearOf(slot)[gear].every(({ uuid }) => {
          const thing = owned[gear].get(uuid);
          // An unknown uuid counts as none left, which refuses the whole line-up.
          const num = thing ? left.get(sortOf(thing))! : 0;
          if (thing) left.set(sortOf(thing), num - 1);
          return num > 0;
        }),
      );
    });
  }

  /** Each thing has a place of its own, which takes such things. */
  private fits(slot: LineupSlotInfo): boolean {
    const { toys, magicals, runes, fishes } = gearOf(slot);
    const { owned } = this;
    const stage = this.player.get(Adventure).stage;
    // The jar belongs to the hero whose level is borrowed, not to the one who stands there.
    const jarLevel = this.player.get(SoulJars).levelOf(slot.mapUuid);
    const spiritKind = ({ uuid }: Ref) => spiritRow(owned.fishes.get(uuid)!).kind;
    // One toy and one magical at most. Fishes are told apart by kind and position together, so two
    // of different kinds may both have position 1, while two of one kind may not.
    return (
      toys.length < 2 &&
      magicals.length < 2 &&
      areDifferent(runes.map(({ pos }) => pos)) &&
      areDifferent(fishes.map(fish => `${spiritKind(fish)} ${fish.pos}`)) &&
      fishes.every(fish => fish.pos >= 1 && fish.pos <= roomFor(spiritKind(fish), jarLevel)) &&
      runes.every(({ uuid, pos }) => {
        const place = RuneSlotTable.get(pos);
        // The stage must be past `unlockStage`: with 10 there, the place opens at 11. A position
        // without a row in the table is refused as well.
        return place && stage > place.unlockStage && RuneTable.get(owned.runes.get(uuid)!.code)!.kind === place.kind;
      })
    );
  }

  // ---------------------------------------------------------------- copies

  /** What the player has used up or given away since then is missing. */
  recordOf(teamId: number) {
    // The line-up must exist. Callers take the id from `teams` or have just called `keep`.
    const { teamName, slots: kept } = this.teams.get(teamId)!;
    const heroes = this.player.get(Heroes);
    // Left out of the answer only; the kept slots don't change. Both heroes have to be there,
    // because `heroCopy` looks them up without a check.
    const slots = kept.filter(({ heroUuid, mapUuid }) => heroes.find(heroUuid) && heroes.find(mapUuid));
    const members = slots.map(slot => this.copiesOf(teamId, slot));
    return {
      teamId,
      teamName,
      power: members.reduce((sum, { hero }) => sum + hero.fightCap, 0),
      heroes: members.map(({ hero }) => hero),
      toys: members.flatMap(({ toys }) => toys),
      magicals: members.flatMap(({ magicals }) => magicals),
      runes: members.flatMap(({ runes }) => runes),
      fishes: members.flatMap(({ fishes }) => fishes),
    };
  }

  /** The hero, and what it wears there. */
  private copiesOf(teamId: number, slot: LineupSlotInfo) {
    const { owned } = this;
    // The line-up's id in front keeps copies of one hero in several line-ups apart.
    const heroUuid = `${teamId}:${slot.heroUuid}`;
    const copies = <Thing extends object>(things: ReadonlyMap<string, Thing>, refs: readonly Ref[]) =>
      refs.flatMap(({ uuid, pos }) => {
        // The kept uuid may be an old one, the maps know only the present ones. In line-up 2,
        // thing t worn by hero h on position 3 becomes '2:h:t:3', so copies from one stack still
        // differ by who wears them, and `sourceUuid` leads back to the original.
        const sourceUuid = this.currentUuid(uuid);
        const thing = things.get(sourceUuid);
        return thing ? { ...thing, uuid: `${heroUuid}:${sourceUuid}:${pos}`, num: 1, heroUuid, sourceUuid, pos } : [];
      });
    const refs = gearOf(slot);
    const toys = copies(owned.toys, refs.toys);
    const magicals = copies(owned.magicals, refs.magicals);
    const runes = copies(owned.runes, refs.runes);
    const fishes = copies(owned.fishes, refs.fishes);
    // All that the gear adds, as pairs of id and value. The same id may occur several times;
    // nothing is added up here. Only what the fishes give passes through `raisedInJar`, with the
    // jar of the hero behind `mapUuid`.
    const attrs = [
      ...toys.flatMap(({ code, randomAttrs }) => [
        ...listOf(ToyTable.get(code)!.baseAttrs),
        ...Object.values(randomAttrs).map(
          ({ entryId, attrValue }): Attr => [ToyExtTable.get(entryId)!.attrType, attrValue],
        ),
      ]),
      ...magicals.flatMap(weaponRules.attrsOf),
      ...runes.flatMap(({ code, extraAttrs }) => [...listOf(RuneTable.get(code)!.attrs), ...pairs(extraAttrs)]),
      ...raisedInJar(
        fishes.flatMap(fish => pairs(fish.attrs)),
        this.player.get(SoulJars).levelOf(slot.mapUuid),
        this.player.get(SoulFishing).jarBonus,
      ),
    ];
    // The uuid comes after the spread, so that it replaces that of the real hero.
    return { hero: { ...this.heroCopy(slot, attrs), uuid: heroUuid }, toys, magicals, runes, fishes };
  }

  private heroCopy({ heroUuid, mapUuid: linkUuid, pos }: LineupSlotInfo, gearAttrs: readonly Attr[]) {
    const heroes = this.player.get(Heroes);
    // Level, section level and equipment come from the linked hero, everything else from the hero
    // who stands there.
    const { level, sectionLevel } = heroes.find(linkUuid)!;
    const hero = heroes.recordOf({ ...heroes.find(heroUuid)!, level, sectionLevel });
    const attrs = attrsOf(hero, [
      ...this.player.get(Equipment).attrsOf(linkUuid),
      ...gearAttrs,
      ...sharedAttrs(this.player, hero.heroClass),
    ]);
    // These fields come last on purpose: they replace the place, attributes and power that the
    // hero's own record may bring along.
    return { ...hero, linkUuid, pos, attrs, fightCap: powerOf(attrs) };
  }
}

const isLineup = (teamId: number) => teamId >= 1 && teamId <= LINEUPS;

export const lineups = answers(LineupMsg, {
  getLineups: (_request, player) => {
    const { records: teams, funcTeams } = player.get(Lineups);
    return { teams, funcTeams };
  },
  renameLineup({ teamId, teamName }, player) {
    if (!isLineup(teamId)) return REFUSED;
    // Works for a line-up that was never saved, too; it then shows up with its name, no heroes and
    // a power of 0.
    player.get(Lineups).keep(teamId, { teamName });
    return {};
  },
  saveLineup({ teamId, battleFormationTeamInfo: { slots = [] } = {} }, player) {
    const own = player.get(Lineups);
    // Missing slots become an empty list, which `allows` refuses, so a line-up can't be emptied by
    // saving.
    if (!isLineup(teamId) || !own.allows(slots)) return REFUSED;
    own.keep(teamId, { slots });
    return { team: own.recordOf(teamId) };
  },
  setLineupFunc({ funcId, teamId }, player) {
    const own = player.get(Lineups);
    // A 0 passes without the range check and is stored like any other id, so `funcTeams` goes on
    // listing the function, with 0. Whether the line-up has been saved doesn't matter here.
    if (teamId && !isLineup(teamId)) return REFUSED;
    own.teamOfFunc.set(funcId, teamId);
    return { funcTeams: own.funcTeams };
  },
});
