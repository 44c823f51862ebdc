/*
 * Answers the requests of the canyon run, in which a team of copied heroes fights wave after wave.
 * `InvasionRun` holds the progress, `InvasionTeam` the heroes and `InvasionTalents` the gains; the
 * entries are counted by day. A sweep has to come before `saveFormation`, which spends an entry
 * and begins the run. `challenge` then asks for a battle, and each accepted `battleEnd` brings the
 * next one while the run goes on. The answers carry the state as it is after the change.
 */
import type { Dictionary } from '../../../src/core/collections/Dictionary';
import { BattleResult } from '../../../src/data/BattleEnum';
import { BattleType } from '../../../src/data/BattleType';
import { FeatureId } from '../../../src/data/FeatureId';
import { RankType } from '../../../src/data/RankType';
import { CanyonHeroMsg } from '../../../src/dungeon/invasion/CanyonHeroMsg';
import { CanyonMsg } from '../../../src/dungeon/invasion/CanyonMsg';
import { CanyonTable } from '../../../src/dungeon/invasion/CanyonTable';
import { today } from '../../clock';
import { filled, settingOf } from '../../tables/filled';
import { countsAttempts } from '../attempts';
import { battleOf, monsters, raised, showBattle, teamOf } from '../battle/battles';
import { TEAM_SIZE } from '../hero/heroes';
import { neighbours } from '../neighbours';
import { PlayerRole } from '../player/role';
import { purchasePrice } from '../prices';
import { ranked } from '../rankings';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { FREE_ENTRIES, InvasionEntries, InvasionRun } from './InvasionRun';
import { InvasionTalents } from './InvasionTalents';
import { InvasionTeam } from './InvasionTeam';

const REFUSED = { err: 1 };

/** The first day that the clock counts was a Thursday. */
const isSunday = () => (today() + 4) % 7 === 0;

/** Made-up players come as far as they are strong. */
ranked(RankType.CanyonWaveRank, player => {
  // Role ids from the first neighbour on belong to made-up players. Theirs is a wave for every
  // eight levels begun, up to the length of the table: level 50 gives 7.
  if (player.roleId < neighbours[0]!) return player.get(InvasionRun).best;
  return Math.min(filled(CanyonTable).store.length, Math.ceil(player.get(PlayerRole).info.level / 8));
});

/**
 * Places count from 1 and gaps become empty texts: heroes on 1 and 3 give the first, '', the third
 * and so on, always `TEAM_SIZE` long.
 */
const teamIn = (formation?: Dictionary<number, string>) =>
  Array.from({ length: TEAM_SIZE }, (_, i) => formation?.getByKey(i + 1) ?? '');

/**
 * Reads the run and the talents at the moment of the call, so it has to be called after the
 * changes that the client should see.
 */
const stateOf = (player: Player) => ({
  state: { info: player.get(InvasionRun).info, buffState: player.get(InvasionTalents).state },
});

/** The world fights it out at once; the client reports when its player has seen it. */
function sendBattle(player: Player): void {
  const run = player.get(InvasionRun);
  const { monsters: enemies = [], maxRound } = filled(CanyonTable).get(run.wave)!;
  // Only heroes with a place fight, and the talents raise them alone, not the defenders.
  const team = raised(teamOf(player, player.get(InvasionTeam).placed), player.get(InvasionTalents).attrs);
  const defenders = monsters(enemies.map(([code]) => code));
  const battle = battleOf(BattleType.Canyon, team, defenders, { maxRound });
  // The run learns the outcome before the client is shown the battle.
  run.fight(battle.battleResult === BattleResult.Win);
  showBattle(player, battle);
}

/** For testers. */
export function skipToWave(player: Player, wave: number): boolean {
  // A wave that the table doesn't have leaves the run untouched.
  if (!filled(CanyonTable).get(wave)) return false;
  const run = player.get(InvasionRun);
  run.skipTo(wave);
  if (run.isGoingOn) sendBattle(player);
  player.push(CanyonMsg, 'infoPush', { info: run.info });
  return true;
}

export function setEntries(player: Player, num: number): void {
  // Sets the number of entries left instead of adding to it; `buyTimes` is what adds.
  player.today(InvasionEntries).left = num;
  player.push(CanyonMsg, 'infoPush', { info: player.get(InvasionRun).info });
}

countsAttempts(FeatureId.Canyon, {
  set: (player, used, most = FREE_ENTRIES) => setEntries(player, Math.max(0, most - used)),
});

export const invasion = answers(CanyonMsg, {
  /** Who asks has no battle any more, and asks for it when a run goes on. */
  getInfo(_request, player) {
    const run = player.get(InvasionRun);
    run.wait();
    // Asking for the state is also what closes an outdated run, so the answer below no longer
    // shows it as going on.
    if (run.isGoingOn && run.isOutdated) run.end();
    return stateOf(player);
  },

  sweep(_request, player) {
    const run = player.get(InvasionRun);
    if (run.isSwept || run.isGoingOn || isSunday()) return REFUSED;
    // Has to run before `stateOf`, or the answer would still show the state before the sweep.
    const reward = give(player, run.sweep());
    return { ...stateOf(player), reward };
  },
  ackSweep(_request, player) {
    player.get(InvasionRun).ackSweep();
    return stateOf(player);
  },
  buyTimes({ num }, player) {
    const entries = player.today(InvasionEntries);
    // Counts what was bought earlier today: with 5 allowed and 3 bought, 2 more pass and 3 don't.
    // A purchase beyond that never reaches `charge`, so it costs nothing.
    const isAllowed = entries.bought + num <= player.get(PlayerRole).privileges.canyonBuyCount;
    const cost = isAllowed ? charge(player, purchasePrice(FeatureId.Canyon, 0, num)) : undefined;
    if (!cost) return REFUSED;
    entries.bought += num;
    entries.left += num;
    return { ...stateOf(player), cost };
  },
  /** The heroes themselves come after the answer: with them the client asks for the first battle. */
  saveFormation({ formation }, player) {
    const run = player.get(InvasionRun);
    const entries = player.today(InvasionEntries);
    const canBegin = !run.isGoingOn && run.isSwept && entries.left > 0 && !isSunday();
    // `gather` comes last because it replaces the team's copies: when the run can't begin, they
    // stay as they were. The entry is spent only once the team is accepted.
    if (!canBegin || !player.get(InvasionTeam).gather(teamIn(formation))) return REFUSED;
    entries.left--;
    run.begin();
    // The heroes are read when the push goes out, not when it is arranged.
    player.afterAnswer(() => player.push(CanyonHeroMsg, 'heroesPush', { heroes: player.get(InvasionTeam).all }));
    return stateOf(player);
  },

  challenge(_request, player) {
    if (!player.get(InvasionRun).isGoingOn || isSunday()) return REFUSED;
    sendBattle(player);
    return stateOf(player);
  },
  /** The next battle follows unasked. */
  battleEnd(_request, player) {
    const run = player.get(InvasionRun);
    // A report that the run doesn't accept starts no battle. Whether the run goes on is asked only
    // after the report, which may have changed it.
    if (run.report() && run.isGoingOn) sendBattle(player);
    return stateOf(player);
  },
  chooseBuff: ({ id }, player) => (player.get(InvasionTalents).choose(id) ? stateOf(player) : REFUSED),
  takeAllBuffs(_request, player) {
    // Reaching the stage is enough: a best wave equal to the setting is accepted.
    if (player.get(InvasionRun).best < settingOf('canyonTakeAllStage')) return REFUSED;
    player.get(InvasionTalents).chooseAll();
    return stateOf(player);
  },
  claimDrops({ claimType }, player) {
    const reward = give(player, player.get(InvasionRun).claim(claimType));
    return { ...stateOf(player), reward };
  },
});

/**
 * The callers change the team while working out `isDone`, so the list read here already has the
 * new places. A refused change sends no heroes.
 */
const heroesOf = (player: Player, isDone: boolean) => (isDone ? { heroes: player.get(InvasionTeam).all } : REFUSED);

/** The next battle is fought as the player wishes it now. */
export const invasionTeam = answers(CanyonHeroMsg, {
  getHeroes: (_request, player) => ({ heroes: player.get(InvasionTeam).all }),
  setFormation: ({ formation }, player) => heroesOf(player, player.get(InvasionTeam).arrange(teamIn(formation))),
  placeHero: ({ uuid }, player) => heroesOf(player, player.get(InvasionTeam).place(uuid)),
  // One uuid alone takes that hero off the field, as `replace` then puts an empty place there; two
  // uuids put the first where the second stood. Without uuids the team is merely checked again as
  // it stands.
  changeHero: ({ uuids: [uuid = '', other] = [] }, player) =>
    heroesOf(player, player.get(InvasionTeam).replace(uuid, other)),
});
