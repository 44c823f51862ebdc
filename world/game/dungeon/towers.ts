/*
 * Lets a player climb the lock-demon tower and the class towers floor by floor, and answers the
 * requests for both. A `Climb` holds the next floor, the opened boxes and the attempts of one
 * tower, and `Climbs` keeps one for each tower by its feature. A challenge has to pass `canFight`
 * first; then `fight` runs the battle, gives the reward, spends an attempt and moves the climb on,
 * and the new state is pushed after the answer. The rankings read the same climbs, while the
 * records come from battles that neighbours fight at the moment of asking.
 */
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { FeatureId } from '../../../src/data/FeatureId';
import { RankType } from '../../../src/data/RankType';
import { classTowers, openingOf } from '../../../src/dungeon/tower/classTowers';
import { DemonTowerMsg } from '../../../src/dungeon/tower/DemonTowerMsg';
import { ProfTowerMsg } from '../../../src/dungeon/tower/ProfTowerMsg';
import type { TowerRules } from '../../../src/dungeon/tower/Tower';
import { DemonTowerTable, ProfTowerScheduleTable } from '../../../src/dungeon/tower/towerTables';
import { DAY, now, weekday } from '../../clock';
import { filled, settingOf, thingsIn } from '../../tables/filled';
import { countsAttempts } from '../attempts';
import { battleOf, monsters, showBattle, teamOf } from '../battle/battles';
import { Formations } from '../battle/formations';
import { detailOf } from '../briefs';
import { Heroes } from '../hero/heroes';
import { isPlayed, neighbours, playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import { purchasePrice } from '../prices';
import { ranked } from '../rankings';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';

const REFUSED = { err: 1 };
/** Others who have passed a floor, as its records name them. */
const RECORDS = 3;

type Rules = Pick<TowerRules, 'feature' | 'floors' | 'rankType'>;

const demonTower: Rules = {
  feature: FeatureId.DemonTower,
  floors: DemonTowerTable,
  rankType: RankType.DemonTowerRank,
};
/**
 * `Climbs`, the attempt counter and the rankings are all built from this list, so a tower added
 * here gets all three.
 */
const towers: readonly Rules[] = [demonTower, ...classTowers];

filled(ProfTowerScheduleTable); // for `openingOf`

/**
 * The columns of a floor's row, in order of position. Their number also limits how many admitted
 * heroes `recordsOf` sends into a class tower.
 */
const places = ['monster1', 'monster2', 'monster3', 'monster4', 'monster5'] as const;

/** Who waits on a floor. */
function guards({ floors }: Rules, floor: number) {
  // A missing row or an empty place becomes 0 instead of being dropped, so that the other monsters
  // keep their positions.
  const row = filled(floors).get(floor);
  return monsters(places.map(place => row?.[place]?.[0] ?? 0));
}

/** How far somebody is in one tower. */
class Climb {
  /**
   * The next floor to fight, so `floor - 1` floors are passed. After the last one it points past
   * the table.
   */
  floor = 1;
  /** Floors whose box was opened. */
  boxes: number[] = [];
  /**
   * Out of date until `timesInfo` has been read, which adds what has come back. Read the attempts
   * through that getter.
   */
  private left: number;
  /**
   * The moment from which the next returning attempt is counted.
   */
  private lRCD = now();

  constructor(private readonly rules: Rules) {
    this.left = this.most;
  }

  private get isClassTower(): boolean {
    // Compared by identity, so the lock-demon tower has to be passed around as this very object
    // and not as a copy.
    return this.rules !== demonTower;
  }

  private get most(): number {
    return settingOf(this.isClassTower ? 'profTowerMaxTimes' : 'demonTowerMaxTimes');
  }

  /** Attempts, with those that have come back since. */
  get timesInfo() {
    const seconds = settingOf(this.isClassTower ? 'profTowerRecoverSeconds' : 'demonTowerRecoverSecs');
    // Only whole periods count, and the clock moves on by just these. With 600 seconds for an
    // attempt and 1500 gone by, 2 come back, the clock moves by 1200, and the other 300 count
    // towards the next.
    const due = Math.floor((now() - this.lRCD) / seconds);
    this.lRCD += due * seconds;
    // Recovery stops at the maximum, but attempts above it stay. With a maximum of 10, 9 left and
    // 3 due give 10, while 12 left remain 12.
    this.left = Math.max(this.left, Math.min(this.most, this.left + due));
    return { times: this.left, lRCD: this.lRCD };
  }

  addTimes(num: number): void {
    // Reading `timesInfo` settles the recovery first. If the attempts are full, the clock starts
    // anew, or time that went by while nothing could recover would count for the attempt that is
    // now spent.
    if (this.timesInfo.times >= this.most) this.lRCD = now();
    this.left += num;
  }

  setUsed(used: number, most = this.most): void {
    // Turns a number of used attempts into a difference. With 10 at most, 3 used and 5 left, it
    // adds 2. More used than there are leaves 0.
    this.addTimes(Math.max(0, most - used) - this.timesInfo.times);
  }

  private boxOf(floor: number) {
    return thingsIn(this.rules.floors, floor, 'boxReward');
  }

  hasFloor(floor: number): boolean {
    return filled(this.rules.floors).get(floor) !== undefined;
  }

  get canFight(): boolean {
    // The box of the floor just passed has to be opened before the next fight. Looking at one box
    // is enough, since the earlier ones had to be opened on the way or were marked by `jumpTo`.
    const hasBox = this.boxOf(this.floor - 1).length > 0 && !this.boxes.includes(this.floor - 1);
    return !hasBox && this.timesInfo.times > 0 && this.hasFloor(this.floor);
  }

  /** What was in it; nothing when it can't be opened. */
  openBox(floor: number) {
    // A floor that isn't passed yet and a box that is already open both give nothing, and the
    // callers turn an empty list into a refusal.
    if (floor >= this.floor || this.boxes.includes(floor)) return [];
    const things = this.boxOf(floor);
    if (things.length) this.boxes.push(floor);
    return things;
  }

  /** The floors below are passed, and their boxes open. */
  jumpTo(floor: number): void {
    this.floor = floor;
    // For floor 4 this looks at 1, 2 and 3 and keeps those that have a box. Without these marks,
    // `canFight` would ask for the box of floor 3.
    this.boxes = Array.from({ length: floor - 1 }, (_, i) => i + 1).filter(each => this.boxOf(each).length);
  }
}

/** A player's way through all towers. */
export class Climbs {
  private readonly byTower = new Map<FeatureId, Climb>(towers.map(rules => [rules.feature, new Climb(rules)]));

  /** The lock-demon tower, if none is named. */
  of(tower = FeatureId.DemonTower): Climb | undefined {
    // Nothing for a feature that isn't a tower. Callers with a feature from a request have to
    // allow for that.
    return this.byTower.get(tower);
  }
}

for (const { feature } of towers) {
  countsAttempts(feature, {
    message: feature === FeatureId.DemonTower ? DemonTowerMsg : ProfTowerMsg,
    set: (player, used, most) => player.get(Climbs).of(feature)!.setUsed(used, most),
  });
}

class Purchases {
  num = 0;
}

/** Those who are made up have got as far as their strength lets them. */
for (const { feature, floors, rankType } of towers) {
  ranked(rankType, player => {
    // `floor` is the next one to fight, so one less is passed.
    if (isPlayed(player.roleId)) return player.get(Climbs).of(feature)!.floor - 1;
    // One floor for every 6 levels, rounded down, and no more than the tower has: level 45 gives
    // 7.
    return Math.min(filled(floors).store.length, Math.floor(player.get(PlayerRole).info.level / 6));
  });
}

/** The battle brings its reward, and arrives when the client knows the next floor. */
function fight(player: Player, battleType: BattleType, rules: Rules, heroes?: Parameters<typeof teamOf>[1]): void {
  // Checks nothing itself: the caller must have asked `canFight`, which also makes sure that the
  // floor exists.
  const climb = player.get(Climbs).of(rules.feature)!;
  const battle = battleOf(battleType, teamOf(player, heroes), guards(rules, climb.floor));
  const hasWon = battle.battleResult === BattleResult.Win;
  // Has to come before the floor is raised, since the reward belongs to the floor that was just
  // fought.
  const reward = hasWon ? give(player, thingsIn(rules.floors, climb.floor, 'floorReward')) : undefined;
  // A defeat costs an attempt too.
  climb.addTimes(-1);
  if (hasWon) climb.floor++;
  // The info is put together only when the callback runs, so it shows the climb as it is by then.
  if (rules === demonTower) player.afterAnswer(() => player.push(DemonTowerMsg, 'infoPush', { info: infoOf(player) }));
  else {
    const funcId = rules.feature;
    player.afterAnswer(() => player.push(ProfTowerMsg, 'infoPush', { funcId, info: classInfoOf(player, funcId) }));
  }
  showBattle(player, { ...battle, reward });
}

/** How some neighbours have passed a floor. In a class tower they fight with those whom it admits. */
function recordsOf(battleType: BattleType, rules: Rules, floor: number) {
  const { classes } = openingOf(rules.feature);
  // Nothing is stored about past victories. Each neighbour fights the floor's guards now, with the
  // present heroes, so the records can change as they do.
  const passes = neighbours.map(roleId => {
    const player = playerOf(roleId);
    const { heroes: main, equipList: equips, treasures: artifacts, allRunes: runes } = detailOf(roleId);
    const admitted = player.get(Heroes).records.filter(({ heroClass }) => classes.includes(heroClass));
    // Admitted heroes are lined up anew from position 1. A tower that names no classes takes the
    // neighbour's main team instead.
    const heroes = classes.length ? admitted.slice(0, places.length).map((hero, i) => ({ ...hero, pos: i + 1 })) : main;
    const battle = battleOf(battleType, teamOf(player, heroes), guards(rules, floor));
    return { heroes, equips, artifacts, runes, battle };
  });
  // Only winners count, and the list may be shorter than `RECORDS` or empty. Their times are made
  // up: now, one day ago, two days ago.
  return passes
    .filter(({ battle }) => battle.battleResult === BattleResult.Win)
    .slice(0, RECORDS)
    .map(({ battle: { battleResult, entityResults, teams }, ...pass }, i) => ({
      ...pass,
      battle: { battleResult, battleType, entityResults, teams },
      time: now() - i * DAY,
    }));
}

// ---------------------------------------------------------------- the lock-demon tower

const infoOf = (player: Player) => {
  // Taking `timesInfo` out runs its getter, so attempts that have come back are included.
  const { floor, boxes, timesInfo } = player.get(Climbs).of()!;
  const { num: buyTimes } = player.today(Purchases);
  return { id: floor, claimed: boxes.map(id => ({ id, num: 1 })), timesInfo: { ...timesInfo, buyTimes } };
};

export const demonTowers = answers(DemonTowerMsg, {
  getInfo: (_request, player) => ({ info: infoOf(player) }),
  openBox({ id }, player) {
    const things = player.get(Climbs).of()!.openBox(id);
    return things.length ? { reward: give(player, things), info: infoOf(player) } : REFUSED;
  },
  challenge(_request, player) {
    if (!player.get(Climbs).of()!.canFight) return REFUSED;
    fight(player, BattleType.DemonTower, demonTower);
    return {};
  },
  buyTimes({ num }, player) {
    const today = player.today(Purchases);
    // The price depends on how many were bought earlier today, so it is worked out before
    // `today.num` grows.
    const cost = charge(player, purchasePrice(FeatureId.DemonTower, today.num, num));
    if (!cost) return REFUSED;
    today.num += num;
    player.get(Climbs).of()!.addTimes(num);
    return { cost, timesInfo: infoOf(player).timesInfo };
  },
  getRecords: ({ id }) => ({ records: recordsOf(BattleType.DemonTower, demonTower, id) }),
});

// ---------------------------------------------------------------- the class towers

const classTowerOf = (funcId: number) => classTowers.find(({ feature }) => feature === funcId);

const classInfoOf = (player: Player, funcId: FeatureId) => {
  const { floor, boxes, timesInfo } = player.get(Climbs).of(funcId)!;
  // Here the opened boxes go out as bare floor numbers, while the lock-demon tower sends them as
  // entries with `id` and `num`.
  return { id: floor, claimed: boxes, timesInfo };
};

export const profTowers = answers(ProfTowerMsg, {
  getInfo: (_request, player) => ({
    info: Object.fromEntries(classTowers.map(({ feature }) => [feature, classInfoOf(player, feature)])),
  }),
  openBox({ id, funcId }, player) {
    // An unknown tower gives an empty list, and so a refusal.
    const things = player.get(Climbs).of(funcId)?.openBox(id) ?? [];
    return things.length ? { reward: give(player, things), info: classInfoOf(player, funcId), funcId } : REFUSED;
  },
  /** Team 1 of the tower fights. */
  challenge({ funcId }, player) {
    const tower = classTowerOf(funcId);
    const { classes, days } = openingOf(funcId);
    const heroes = player.get(Formations).heroesOf(funcId, 1);
    const isAdmitted = heroes.every(({ heroClass }) => classes.includes(heroClass));
    // `!tower` is tested first, because the `!` after `of(funcId)` relies on a known tower. Every
    // hero of the team has to be of an admitted class, and the tower has to be open on this
    // weekday.
    if (!tower || !isAdmitted || !days.includes(weekday()) || !player.get(Climbs).of(funcId)!.canFight) {
      return REFUSED;
    }
    fight(player, BattleType.ProfTower, tower, heroes);
    return { funcId };
  },
  getRecords({ id, funcId }) {
    const tower = classTowerOf(funcId);
    return { funcId, records: tower ? recordsOf(BattleType.ProfTower, tower, id) : [] };
  },
});

// ---------------------------------------------------------------- for testers

/** Of the lock-demon tower. */
export const guardsOf = (floor: number) => guards(demonTower, floor);
