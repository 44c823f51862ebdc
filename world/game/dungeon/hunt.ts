/*
 * Runs a player's hunt through the floors of the tomb, from the choice of heroes to the last boss.
 * `start` copies the heroes and opens floor 1; `openCell` uncovers cells, and `cellEvent` then
 * acts on an uncovered one: it empties a box, fights the boss or takes the exit to the next floor.
 * Lives are kept in the `Hunt` and carry over from mines and fights to whatever comes next.
 * Requests reach it through `huntOf`, which first replaces or resets a hunt whose time is over.
 */
import type { Thing } from '../../../src/bag/item/ItemTable';
import { FeatureScheduleTable } from '../../../src/core/open/FeatureScheduleTable';
import { AttrId } from '../../../src/data/AttrId';
import { BattleCamp, BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { FeatureId } from '../../../src/data/FeatureId';
import { MineCellKind, MineGameState } from '../../../src/dungeon/hunt/MineClearanceEnum';
import { MineClearanceFightMsg, MineClearanceMsg } from '../../../src/dungeon/hunt/MineClearanceMsg';
import { MineEventTable } from '../../../src/dungeon/hunt/MineEventTable';
import { today, weekday } from '../../clock';
import { filled, settingOf } from '../../tables/filled';
import { countsAttempts } from '../attempts';
import { battleOf, monsters, showBattle, type Team, teamOf } from '../battle/battles';
import { copyOf } from '../hero/heroCopies';
import { Heroes, TEAM_SIZE } from '../hero/heroes';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { HuntFloor, LAST_FLOOR } from './huntFloors';

const REFUSED = { err: 1 };
/** Of the client's error texts. */
const NO_ENTRIES = { err: 11604 };
/** Of the life that a hero has at best. */
const MINE_DAMAGE = 0.3;

/** The number of the day on which the present period began; nothing on a day of rest. */
function periodStart(): number | undefined {
  const periods = filled(FeatureScheduleTable).get(FeatureId.MineClearance)!.schedule!;
  const days = periods.map(([, , days = []]) => days).find(each => each.includes(weekday()));
  // Gives the same number on each day of a period, so it can serve as the period's name. With days
  // 4, 5, 6 and today being day 100 with weekday 5, it is 100 - (5 - 4) = 99.
  return days && today() - (weekday() - days[0]!);
}

/** As it was when the hunt began. */
function huntHero(player: Player, uuid: string, pos: number) {
  const copy = copyOf(player, uuid, pos);
  // Hunt life is counted in hundredths of the attribute, rounded down: 12345 becomes 123. A hero
  // without the attribute has 1.
  const lifeMax = Math.floor((copy.hero.attrs[AttrId.Life] ?? 100) / 100);
  return {
    ...copy,
    lifeMax,
    life: lifeMax,
    reviveCount: 0,
    // Worked out from `life` at each reading, so the two can't disagree. Spreading a hunt hero
    // into a new object would freeze the value.
    get isAlive(): boolean {
      return this.life > 0;
    },
  };
}

type HuntHero = ReturnType<typeof huntHero>;

/**
 * For a whole period, not for a day.
 */
const ENTRIES = 2;

/** What a player has done in the tomb in one period. */
class Hunt {
  readonly period = periodStart();
  /**
   * `start` demands `Zero`, and moving on to another floor demands `Gaming`.
   */
  status = MineGameState.Zero;
  enterCount = ENTRIES;
  floor?: HuntFloor;
  heroes: HuntHero[] = [];

  get info() {
    const { status, enterCount, floor } = this;
    return { status, enterCount, floorNo: floor?.no ?? 0, cells: floor?.cells };
  }

  get standing(): HuntHero[] {
    return this.heroes.filter(({ isAlive }) => isAlive);
  }

  /** Nobody stands any more: whoever can still enter may begin anew. */
  giveUp(): void {
    // `enterCount` stays as it is: a new beginning needs another entry.
    this.status = MineGameState.Zero;
    this.floor = undefined;
    this.heroes = [];
  }

  goTo(floorNo: number): void {
    this.floor = new HuntFloor(floorNo);
    this.status = MineGameState.Gaming;
  }
}

export class Hunts {
  private latest = new Hunt();
  private day = today();

  /** One for each period. Whoever has lost all heroes can try again on the next day. */
  get hunt(): Hunt {
    // Reading can change the hunt. A new period replaces everything; within a period, a new day
    // only clears a hunt in which nobody stands, while survivors go on where they were.
    if (this.latest.period !== periodStart()) this.latest = new Hunt();
    else if (this.day !== today() && !this.latest.standing.length) this.latest.giveUp();
    // Has to come after the comparison above, which would otherwise never see a new day.
    this.day = today();
    return this.latest;
  }

  reset(): void {
    this.latest = new Hunt();
  }
}

const huntOf = (player: Player) => player.get(Hunts).hunt;

countsAttempts(FeatureId.MineClearance, {
  message: MineClearanceMsg,
  set: (player, used, most = ENTRIES) => void (huntOf(player).enterCount = Math.max(0, most - used)),
});

// ---------------------------------------------------------------- what happens on a floor

/** The client has to know whom it hits before the cell is open. */
function explode(player: Player, { standing }: Hunt): void {
  // Somebody must be standing, which `openCell` checks before it opens the cell.
  const victim = standing[Math.floor(Math.random() * standing.length)]!;
  // The loss is rounded up and measured by the full life, not by what is left. Of 123 a mine takes
  // 37, so a hero stands after three mines with 12 and falls at the fourth.
  victim.life = Math.max(0, victim.life - Math.ceil(victim.lifeMax * MINE_DAMAGE));
  player.push(MineClearanceFightMsg, 'heroesPush', { heroes: [victim] });
}

/** Those who still stand, as they are. */
function teamIn(player: Player, { standing }: Hunt): Team {
  const team = teamOf(
    player,
    standing.map(({ hero }) => hero),
  );
  // The fighters are matched by place, so the places of those who stand must differ.
  const lifeAt = (place: number) => standing.find(({ hero }) => hero.pos === place)!.life;
  return { ...team, fighters: team.fighters.map(unit => ({ ...unit, life: lifeAt(unit.place) })) };
}

function fightBoss(player: Player, hunt: Hunt, pos: number): void {
  const { floor } = hunt;
  const cell = floor!.at(pos)!;
  const [enemies, , prize] = filled(MineEventTable).get(cell.eventId)!.content!;
  // The monsters are made anew for each fight: wounds from a lost one don't stay with the boss.
  const battle = battleOf(BattleType.MineClearance, teamIn(player, hunt), monsters(enemies.map(([code]) => code)));
  for (const each of hunt.standing) {
    // The battle knows its fighters by camp and place: the hero on place 3 is 3 above the camp's
    // thousands. Who is missing from the results has fallen and gets 0. This happens before the
    // outcome is looked at, as a defeat also costs lives.
    const id = 1000 * BattleCamp.Attacker + each.hero.pos;
    each.life = battle.entityResults.find(({ entityId }) => entityId === id)?.life ?? 0;
  }
  const hasWon = battle.battleResult === BattleResult.Win;
  if (hasWon) {
    // The same cell turns from boss into exit, so the next `cellEvent` on it leads down. After the
    // last floor `End` prevents that.
    floor!.openExit(cell);
    if (floor!.no === LAST_FLOOR) hunt.status = MineGameState.End;
  }
  player.push(MineClearanceFightMsg, 'heroesPush', { heroes: hunt.heroes });
  showBattle(player, { ...battle, reward: hasWon ? give(player, [...prize]) : undefined });
}

export const hunts = answers(MineClearanceMsg, {
  getInfo: (_request, player) => ({ info: huntOf(player).info }),
  openCell({ pos }, player) {
    const hunt = huntOf(player);
    const cell = hunt.floor?.at(pos);
    if (!cell || cell.isTurn || !hunt.standing.length) return REFUSED;
    // Only the chosen cell can be a mine: others open along with it only around cells that have no
    // mines beside them.
    if (hunt.floor!.open(pos) === MineCellKind.Mine) explode(player, hunt);
    return { info: hunt.info };
  },
  cellEvent({ pos }, player) {
    const hunt = huntOf(player);
    const { floor } = hunt;
    const cell = floor?.at(pos);
    if (!floor || !cell?.isTurn || cell.isPass) return REFUSED;
    const { kind } = filled(MineEventTable).get(cell.eventId)!;
    // Comes before the check of status and heroes, so opened boxes can still be emptied when the
    // hunt has ended or everyone has fallen.
    if (kind === MineCellKind.Box) return { reward: give(player, floor.claimBoxes([cell])), info: hunt.info };
    if (hunt.status !== MineGameState.Gaming || !hunt.standing.length) return REFUSED;
    if (kind === MineCellKind.Boss) {
      fightBoss(player, hunt, pos);
      return { info: hunt.info };
    }
    if (kind !== MineCellKind.Exit) return REFUSED;
    // `floor` still means the floor left behind: its remaining boxes are paid out below, while
    // `info` already shows the new one.
    hunt.goTo(floor.no + 1);
    return { reward: give(player, floor.claimBoxes()), info: hunt.info };
  },
  start({ formation }, player) {
    const hunt = huntOf(player);
    const team = Array.from({ length: TEAM_SIZE }, (_, i) => formation?.getByKey(i + 1) ?? '');
    const canStart = hunt.status === MineGameState.Zero && team.some(Boolean);
    // Told only to those who could start otherwise; the other obstacles get the plain refusal.
    if (canStart && !hunt.enterCount) return NO_ENTRIES;
    if (!canStart || !player.get(Heroes).fitTogether(team)) return REFUSED;
    hunt.enterCount--;
    // The index becomes the place: a hero at index 2 stands on 3, and empty places are left out.
    hunt.heroes = team.flatMap((uuid, i) => (uuid ? huntHero(player, uuid, i + 1) : []));
    hunt.goTo(1);
    return { info: hunt.info };
  },
});

// ---------------------------------------------------------------- the heroes

/** Before a hunt the team is only what the player is thinking of: it counts when they start. */
const thoughtOf = (player: Player, uuids: readonly string[] = []) => ({
  heroes: uuids.flatMap(uuid => (player.get(Heroes).find(uuid) ? huntHero(player, uuid, 0) : [])),
});

export const hunters = answers(MineClearanceFightMsg, {
  getTeam: (_request, player) => ({ heroes: huntOf(player).heroes }),
  getPool: (_request, player) =>
    thoughtOf(
      player,
      player.get(Heroes).all.map(({ uuid }) => uuid),
    ),
  heroUp: ({ uuid }, player) => thoughtOf(player, [uuid]),
  changeHero: ({ uuids }, player) => thoughtOf(player, uuids),
  setOrder({ formation }, player) {
    const { heroes } = huntOf(player);
    formation?.foreach((pos, uuid) => {
      // Heroes outside this hunt are passed over, and those not named keep their places.
      const moved = heroes.find(({ hero }) => hero.uuid === uuid);
      if (moved) moved.hero.pos = pos;
    });
    return { heroes };
  },
  revive({ uuid: uuids = [] }, player) {
    const { heroes } = huntOf(player);
    // Standing heroes are dropped from the request, so nobody pays for them. The price rises with
    // each revival: one hero who was revived twice and one who never was count 3 + 1 = 4 times.
    const fallen = heroes.filter(({ hero, isAlive }) => !isAlive && uuids.includes(hero.uuid));
    const cost = charge(
      player,
      settingOf<Thing[]>('mineReviveCost'),
      fallen.reduce((sum, { reviveCount }) => sum + reviveCount + 1, 0),
    );
    if (!cost) return REFUSED;
    // Changed in place, which keeps the `isAlive` getter working on the new life.
    for (const each of fallen) Object.assign(each, { life: each.lifeMax, reviveCount: each.reviveCount + 1 });
    return { heroes, cost };
  },
});

// ---------------------------------------------------------------- what testers can do

/** With the main team, if nobody hunts yet. */
export function skipToFloor(player: Player, floorNo: number): boolean {
  const hunt = huntOf(player);
  // NaN fails this form of the test, too. 2.7 passes and is cut to 2 below, while 6.5 is too much.
  if (!(floorNo >= 1 && floorNo <= LAST_FLOOR)) return false;
  // Heroes of a running hunt stay with the life they have, and no entry is spent.
  if (!hunt.heroes.length) {
    const { team } = player.get(Heroes);
    hunt.heroes = team.flatMap((uuid, i) => (uuid ? huntHero(player, uuid, i + 1) : []));
  }
  hunt.goTo(Math.trunc(floorNo));
  return true;
}

export const resetHunt = (player: Player): void => player.get(Hunts).reset();
