import { BattleMsg, type NewBattle } from '../../../src/battle/BattleMsg';
import { EntityKind } from '../../../src/battle/BattleViewEnum';
import { countDeeds } from '../../../src/battle/countDeeds';
import { fight } from '../../../src/battle/world/fight';
import { ConfigTable } from '../../../src/core/tables/ConfigTable';
import { AttrId } from '../../../src/data/AttrId';
import { BattleCamp, UnitKind } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { BuffTable } from '../../../src/data/tables/BuffTable';
import { SkillExtTable } from '../../../src/data/tables/SkillExtTable';
import { SkillTable } from '../../../src/data/tables/SkillTable';
import { UnitAttrTable } from '../../../src/data/tables/UnitAttrTable';
import { HeroTable } from '../../../src/hero/HeroTable';
import type { Sent } from '../../../src/net/message/message';
import { now } from '../../clock';
import { luck } from '../../luck';
import { filled } from '../../tables/filled';
import { briefOf } from '../briefs';
import { Heroes } from '../hero/heroes';
import { RATES } from '../hero/heroStats';
import { playerOf } from '../neighbours';
import { SummonerSkins } from '../player/skins';
import { Summoner } from '../player/summoner';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { world } from '../server/world';

/** One who fights. */
interface Fighter {
  /** From 1; 1 and 2 are the front row. */
  readonly place: number;
  /** In `HeroTable`. */
  readonly code: number;
  readonly kind: UnitKind;
  readonly level: number;
  readonly life: number;
  readonly lifeMax: number;
  readonly anger: number;
  readonly angerMax: number;
  /** Whole points, and fractions for rates. */
  readonly attrs: Readonly<Partial<Record<AttrId, number>>>;
  readonly skills: readonly number[];
  readonly sectionLevel?: number;
  readonly dermaCode?: number;
}

/**
 * Who fights on one side: `teamOf(player)`, `monsters([906010])`. Somebody who is hurt already has less life than
 * `lifeMax`.
 */
export interface Team {
  /** 0 for monsters. */
  readonly roleId: number;
  /** Beside the player's main team, whose power everybody knows. */
  readonly strength?: number;
  readonly fighters: readonly Fighter[];
  /**
   * The player's own figure. It casts its skills from beside the others, and nobody hits it. There is one place for it:
   * only that of the attackers takes part, and in the adventure it stands there anyway.
   */
  readonly companion?: Fighter;
}

interface Options {
  /** The challenge came with it. */
  argsId?: number;
  /** Battles that are shown one after the other have the same. */
  groupId?: string;
  /** Whoever attacks has lost after so many. */
  maxRound?: number;
  /** The battle isn't kept: it is fought again when somebody wants to see it. See `foughtAgain`. */
  uuid?: string;
}

type Battle = Sent<typeof NewBattle>;

/**
 * A battle with its end, blow by blow. The mode adds what it gives, and shows it:
 *
 *     const battle = battleOf(BattleType.Duel, teamOf(player), teamOf(rival), { argsId });
 *     const reward = battle.battleResult === BattleResult.Win ? give(player, prize) : undefined;
 *     showBattle(player, { ...battle, reward });
 */
export function battleOf(type: BattleType, attacker: Team, defender: Team, { maxRound, ...ids }: Options = {}) {
  for (const table of [ConfigTable, SkillTable, SkillExtTable, BuffTable]) filled<object>(table);
  const battle = openBattle(type, attacker, defender, ids);
  const { uuid } = battle.battleData;
  const [{ destiny, roleId }] = battle.teams;
  const fighters = battle.teams.flatMap(({ units, roleId }) =>
    units.map(unit => ({ ...unit, roleId, entityKind: EntityKind.HERO })),
  );
  if (destiny) fighters.push({ ...destiny, roleId, entityKind: EntityKind.DESTINY });
  const fought = fight(fighters, uuid, maxRound);
  const { battleResult, rounds } = fought;
  const entityResults = countDeeds(fought);
  const decided = {
    ...battle,
    battleResult,
    battleData: { ...battle.battleData, rounds, totalRounds: rounds.length },
    entityResults,
    /** What the defenders have lost. */
    damage: entityResults.reduce((sum, unit) => (unit.entityId > 2000 ? sum + unit.damageTaken : sum), 0),
  };
  if (!ids.uuid) world.get(Records).keep(uuid, decided);
  return decided;
}

/** A battle that the client fights itself. */
export function openBattle(
  type: BattleType,
  attacker: Team,
  defender: Team,
  { uuid = luck.battleUuid(), ...ids }: Omit<Options, 'maxRound'> = {},
) {
  const side = sideOf(attacker, BattleCamp.Attacker);
  const companion = type === BattleType.Risk ? undefined : attacker.companion;
  const destiny = companion && unitOf(companion, BattleCamp.Attacker);
  return {
    ...ids,
    battleType: type,
    battleData: { uuid, stamp: now() },
    teams: [{ ...side, destiny }, sideOf(defender, BattleCamp.Defender)] as const,
  };
}

/** It arrives after the answer to the challenge. */
export function showBattle(player: Player, battle: Battle): void {
  player.afterAnswer(() => player.push(BattleMsg, 'newBattle', battle));
}

const sideOf = ({ roleId, strength, fighters }: Team, camp: BattleCamp) => ({
  roleId,
  roleInfo: roleId ? infoIn(briefOf(roleId), strength) : undefined,
  camp,
  units: fighters.map(fighter => unitOf(fighter, camp)),
});

/** Nobody knows how strong heroes are who are only lent. */
const infoIn = (brief: ReturnType<typeof briefOf>, strength = 1) =>
  strength && Number.isFinite(strength) ? { ...brief, power: Math.round(brief.power * strength) } : brief;

const unitOf = ({ place, attrs, ...unit }: Fighter, camp: BattleCamp) => ({
  ...unit,
  entityId: 1000 * camp + place,
  attrs: JSON.stringify(attrs),
});

// ---------------------------------------------------------------- who fights

type HeroRecord = Pick<
  Heroes['placedRecords'][number],
  'pos' | 'code' | 'level' | 'sectionLevel' | 'dermaCode' | 'skills' | 'attrs'
> & { fightCap?: number };

/**
 * The player's main team, or other heroes that fight for them: `pos` is where they stand. Their own figure may have
 * other skills than usual.
 */
export function teamOf(player: Player, others?: readonly HeroRecord[], skills = player.get(Summoner).skills): Team {
  const mainTeam: readonly HeroRecord[] = player.get(Heroes).placedRecords;
  const heroes = others ?? mainTeam;
  return {
    roleId: player.roleId,
    strength: strengthOf(heroes) / strengthOf(mainTeam),
    fighters: heroes.map(({ pos, code, level, sectionLevel, dermaCode, ...hero }) => {
      const skills = hero.skills.map(skill => skill.code);
      const attrs = attrsOf(hero.attrs, skills);
      const life = Math.floor(attrs[AttrId.Life] ?? 1);
      const angerMax = filled(HeroTable).get(code)?.angerMax ?? 100;
      const unit = { code, level, sectionLevel, dermaCode, kind: UnitKind.Hero, skills, attrs };
      return { ...unit, place: pos, life, lifeMax: life, anger: angerMax / 2, angerMax };
    }),
    companion: figureOf(player, skills),
  };
}

const strengthOf = (heroes: readonly HeroRecord[]) => heroes.reduce((sum, { fightCap = 0 }) => sum + fightCap, 0);

/** Beside the formation. */
const FIGURE_PLACE = 99;

/** The player's own figure, if it has any skills. */
function figureOf(player: Player, skills: readonly number[]): Fighter | undefined {
  const { info } = player.get(Summoner);
  if (!skills.length) return undefined;
  const { level, attack } = info;
  const dermaCode = player.get(SummonerSkins).skinList.find(({ pos }) => pos)?.code;
  const unit = { place: FIGURE_PLACE, code: 0, kind: UnitKind.Destiny, level, dermaCode, skills };
  return { ...unit, life: 1, lifeMax: 1, anger: 0, angerMax: 0, attrs: { [AttrId.Atk]: attack } };
}

/** With what its skills add for good. Records count in hundredths, rates in ten-thousandths. */
function attrsOf(grown: Readonly<Record<number, number>>, skills: readonly number[]): Fighter['attrs'] {
  const attrs: Partial<Record<number, number>> = {};
  const add = (key: number, value: number) => {
    const id = key % RATES;
    attrs[id] = (attrs[id] ?? 0) + value / (key < RATES ? 100 : 10_000);
  };
  for (const [key, value] of Object.entries(grown)) add(Number(key), value);
  for (const skill of skills) for (const [key, value] of filled(SkillTable).get(skill)?.attrs ?? []) add(key, value);
  return attrs;
}

/** Stronger by so many ten-thousandths of attack, life or defence: by the keys that tables have for rates. */
export function raised(team: Team, raises: readonly (readonly [key: number, rate: number])[]): Team {
  const rise = (attr: AttrId, value = 0) =>
    Math.floor(
      raises.reduce((sum, [key, rate]) => (key === attr + RATES ? sum + (value * rate) / 10_000 : sum), value),
    );
  const fighters = team.fighters.map(fighter => {
    const attrs = { ...fighter.attrs };
    for (const attr of [AttrId.Atk, AttrId.Life, AttrId.Defence]) attrs[attr] = rise(attr, attrs[attr]);
    const life = attrs[AttrId.Life]!;
    return { ...fighter, attrs, life, lifeMax: life };
  });
  return { ...team, fighters };
}

/** By their codes in `UnitAttrTable`, each on its place; a 0 leaves one empty. */
export function monsters(codes: Iterable<number>): Team {
  const fighters = [...codes].flatMap((code, i) => {
    const row = filled(UnitAttrTable).get(code);
    if (!row) return [];
    const { heroCode, level, kind, life, anger, angerMax, skills = [] } = row;
    const attrs = {
      [AttrId.Atk]: row.atk,
      [AttrId.Defence]: row.defence,
      [AttrId.Speed]: row.speed,
      [AttrId.Crit]: row.crit / 10_000,
      [AttrId.CritHurt]: row.critHurt / 10_000,
      [AttrId.AntiCrit]: row.antiCrit / 10_000,
      [AttrId.Hit]: row.hit / 10_000,
      [AttrId.Miss]: row.miss / 10_000,
      [AttrId.Precise]: row.precise / 10_000,
      [AttrId.Parry]: row.parry / 10_000,
      [AttrId.ParryPower]: row.parryPower / 10_000,
    };
    return { place: i + 1, code: heroCode, kind, level, life, lifeMax: life, anger, angerMax, attrs, skills };
  });
  return { roleId: 0, fighters };
}

// ---------------------------------------------------------------- what has happened

const MOST_RECORDS = 200;

/** The latest battles of all players. */
class Records {
  private readonly battles = new Map<string, Battle>();

  keep(uuid: string, battle: Battle): void {
    this.battles.set(uuid, battle);
    const [oldest] = this.battles.keys();
    if (this.battles.size > MOST_RECORDS) this.battles.delete(oldest!);
  }

  find(uuid: string): Battle | undefined {
    return this.battles.get(uuid);
  }
}

type Teams = readonly [attacker: Team, defender: Team];

/** Who fought, by the battle's uuid. */
class Fights {
  readonly teams = new Map<string, Teams>();
}

/**
 * For a mode with more battles than can be kept: only who fought is, because the same fighters and uuid give the same
 * battle again when somebody wants to see it.
 */
export function foughtAgain(uuid: string, ...teams: Teams) {
  world.get(Fights).teams.set(uuid, teams);
  return battleOf(BattleType.MainStage, ...teams, { uuid });
}

function recordOf(uuid: string): Battle | undefined {
  const teams = world.get(Fights).teams.get(uuid);
  return teams ? foughtAgain(uuid, ...teams) : world.get(Records).find(uuid);
}

export const battles = answers(BattleMsg, {
  endBattle: () => ({}),
  fightPlayer({ roleId }, player) {
    showBattle(player, battleOf(BattleType.Friend, teamOf(player), teamOf(playerOf(roleId))));
    return {};
  },
  /** As anybody sees it again. */
  watchReplay({ uuids: [uuid = ''] = [], argsId }, player) {
    const battle = recordOf(uuid);
    if (!battle) return { err: 1 };
    const battleData = { ...battle.battleData, isReplay: true };
    showBattle(player, { ...battle, battleType: BattleType.MainStage, battleData, argsId });
    return {};
  },
});
