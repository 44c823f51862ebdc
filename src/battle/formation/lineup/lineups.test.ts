/*
 * Plays LineupModule and LineupTeamAdapter against the game server in `world`, whose `saveLineup`
 * handler receives the changes. `begin` has to run first in each test, because it enters the game
 * and fills `heroes`. The tests change gear, places or levels on one side and check what the other
 * side shows: a line-up counts its gear by itself, while the main team keeps its own.
 */
import { expect, test, vi } from 'vitest';
import { lineups as service } from '../../../../world/game/battle/lineups';
import { Heroes } from '../../../../world/game/hero/heroes';
import type { Player } from '../../../../world/game/server/Player';
import { line } from '../../../../world/game/server/testing';
import { Treasures } from '../../../../world/game/treasure/ownTreasures';
import type { State } from '../../../../world/states/states';
import { veteran } from '../../../../world/states/veteran';
import { clock } from '../../../engine/headless/drivers';
import { RuneModule } from '../../../equip/rune/RuneModule';
import { RuneProxy } from '../../../equip/rune/RuneProxy';
import { RuneSlotTable, RuneTable } from '../../../equip/rune/runeTables';
import { HeroModule } from '../../../hero/HeroModule';
import { RoleModule } from '../../../player/RoleModule';
import { enterGame } from '../../../testing';
import { ToyModule } from '../../../treasure/ToyModule';
import { ToyProxy } from '../../../treasure/ToyProxy';
import { LineupModule } from './LineupModule';
import { LineupTeamAdapter } from './LineupTeamAdapter';
import { oneOfEach } from './oneOfEach';

const VASE = 90000101;
const TEAM = 1;

/** Of the main team, in its order. */
let heroes: string[];

const lineups = () => LineupModule.Ins;
/**
 * Searched anew on each call, so it follows the current list. A vase that a hero of the main team
 * wears is passed over.
 */
const vases = () => ToyModule.Ins.allToys.find(({ code, heroUuid }) => code === VASE && !heroUuid)!;
/** For the first slot. */
const freeRune = () =>
  RuneModule.Ins.allRunes.find(({ code }) => RuneTable.get(code)!.kind === RuneSlotTable.get(1)!.kind)!;
/**
 * `vi.spyOn` without an implementation of its own still runs the real handler, so saves are
 * counted and also take effect.
 */
const save = () => vi.spyOn(service.handlers as Record<string, () => object>, 'saveLineup');

function begin(state?: State): Player {
  const player = enterGame(state);
  heroes = HeroModule.Ins.placedHeroes().map(({ uuid }) => uuid);
  return player;
}

test('one of several equal treasures is worn in a line-up: the others are free, and heroes keep what they wear', () => {
  begin(veteran);
  const [hero = '', other = ''] = heroes;
  const state = () => ({
    free: lineups().freeToyCount(TEAM, vases().uuid),
    there: heroes.map(uuid => lineups().toyOfSlot(TEAM, uuid) === vases().uuid),
    slots: lineups().slotsOf(TEAM),
    power: lineups().teamPower(TEAM),
  });
  const owned = () => [[hero, other].map(uuid => ToyModule.Ins.getToyOfHero(uuid)), ToyModule.Ins.getToyCount(VASE)];
  const [before, own] = [state(), owned()];
  // A line-up that nobody has touched has the whole stack free and the same power as the player.
  expect([before.free, before.power]).toEqual([vases().num, RoleModule.Ins.info!.power]);
  lineups().setSlotToy(TEAM, other, vases().uuid);
  const after = state();
  expect(after).toMatchObject({ free: before.free - 1, there: heroes.map(uuid => uuid === other) });
  expect(owned()).toEqual(own);
  // After logout the module shows the untouched state again. The change comes back at login, which
  // shows that the server had kept it.
  lineups().onLogout();
  expect(state()).toEqual(before);
  lineups().onLogin();
  expect(state()).toEqual(after);
});

test('changes that follow each other quickly all count, and one that changes nothing is not sent', () => {
  begin(veteran);
  const saved = save();
  const [hero = '', other = ''] = heroes;
  const rune = freeRune();
  // Slows the replies, so that the next calls are made while the first save is still under way.
  // Each must build on the change before it, or the last save would undo the others.
  line.delay = 0.6;
  lineups().setSlotToy(TEAM, hero, vases().uuid);
  lineups().setSlotToy(TEAM, other, vases().uuid);
  lineups().setSlotRune(TEAM, other, 1, rune.uuid);
  // Puts the same rune in the same place again. Nothing differs, so the four calls give three
  // saves.
  lineups().setSlotRune(TEAM, other, 1, rune.uuid);
  clock.advance(3);
  expect([hero, other].map(uuid => lineups().toyOfSlot(TEAM, uuid))).toEqual([vases().uuid, vases().uuid]);
  expect([lineups().runesOfSlot(TEAM, other)[1], lineups().freeRuneCount(TEAM, rune.uuid)]).toEqual([
    rune.uuid,
    rune.num - 1,
  ]);
  expect(saved).toHaveBeenCalledTimes(3);
});

test('who takes a place in a line-up also takes the levels and the gear there', () => {
  // The vase is added on the server's side, and the list must be requested before ToyModule knows
  // of it.
  begin().get(Treasures).add(VASE, 1);
  ToyProxy.Ins.requestList();
  const source = new LineupTeamAdapter(TEAM);
  const [first = '', second = '', third = '', fourth = ''] = heroes;
  const [guest = '', friend = ''] = HeroModule.Ins.heroes.flatMap(({ pos, uuid }) => (pos ? [] : uuid));
  // One text for each hero: place, name and level, with ' vase' if the slot has a treasure. An
  // empty uuid adds nothing.
  const standing = () =>
    [...source.posMap()].map(([uuid, pos]) => {
      const { code, level } = lineups().lineupHeroOf(TEAM, uuid)!;
      return `${pos} ${HeroModule.Ins.heroName(code)} ${level}${lineups().toyOfSlot(TEAM, uuid) && ' vase'}`;
    });
  // `onPut` reads the place of the newcomer from here: the friend goes to 4, and the guest has no
  // entry.
  const snapshot = { formation: {}, uuidToPos: new Map([[friend, 4]]) };
  source.fill();
  expect(standing()).toEqual(['1 凌霄 20', '2 寒江 18', '3 白芷 16', '4 紫霄 15']);
  lineups().setSlotToy(TEAM, first, vases().uuid);
  // The guest is not in the line-up, so it takes over place 1 with level 20 and the vase. The hero
  // that left now counts with level 5.
  source.onRemove(first, { uuid: first, replaceHeroUuid: guest });
  expect([standing(), lineups().effectiveHero(TEAM, first)?.level]).toEqual([
    ['1 青蝉 20 vase', '2 寒江 18', '3 白芷 16', '4 紫霄 15'],
    5,
  ]);
  // Both stand in the line-up and change places, while the levels stay: place 2 keeps 18 and place
  // 3 keeps 16.
  source.onRemove(second, { uuid: second, replaceHeroUuid: third });
  // Place 5 is empty, so this is a plain move, and level and vase go along.
  source.onMove(1, 5, snapshot);
  // Leaves place 4 free for the friend, who then stands there with the levels of the hero that
  // left, 15.
  source.onRemove(fourth);
  source.onPut(friend, snapshot, { uuid: friend, mapUuid: fourth });
  expect(standing()).toEqual(['2 白芷 18', '3 寒江 16', '4 无相 15', '5 青蝉 20 vase']);
  source.onPut(guest, snapshot); // stands there already
  // The second put added no slot, and the main team still has its 4 heroes after all these
  // changes.
  expect([standing().length, HeroModule.Ins.posMap().size]).toEqual([4, 4]);
});

test('heroes of a line-up grow with those of the main team, but go on wearing what these take off', () => {
  const own = begin(veteran).get(Heroes);
  const [hero = ''] = heroes;
  const rune = freeRune();
  // Vase and rune are put on in the main team before `fill`, which copies them into the line-up.
  ToyProxy.Ins.wear(vases(), hero);
  RuneProxy.Ins.wear({ uuid: rune.uuid, heroUuid: hero, pos: 1 });
  new LineupTeamAdapter(TEAM).fill();
  const state = () => [
    ToyModule.Ins.getToy(lineups().toyOfSlot(TEAM, hero))?.code,
    RuneModule.Ins.getRune(lineups().runesOfSlot(TEAM, hero)[1] ?? '')?.code,
    lineups().lineupHeroOf(TEAM, hero)!.level,
  ];
  const { level } = own.find(hero)!;
  expect(state()).toEqual([VASE, rune.code, level]);
  ToyProxy.Ins.takeOff(ToyModule.Ins.getToyOfHero(hero)!);
  RuneProxy.Ins.takeOff({ uuid: '', heroUuid: hero, pos: 0 });
  // The level is raised directly on the server's hero, and `onGrown` is called after it to pass
  // the change on. The line-up then shows level + 1, still with the vase and the rune.
  own.find(hero)!.level++;
  own.onGrown(own.find(hero)!);
  expect(state()).toEqual([VASE, rune.code, level + 1]);
});

test('a line-up can be changed while the main team wears some of the things that it has, too', () => {
  const own = begin().get(Treasures);
  const [first = '', second = '', third = ''] = heroes;
  own.add(VASE, 2);
  ToyProxy.Ins.requestList();
  for (const hero of [first, second]) lineups().setSlotToy(TEAM, hero, vases().uuid);
  // Both vases are in use in the line-up, yet the main team can wear one of them as well.
  ToyProxy.Ins.wear(vases(), third);
  lineups().setSlotToy(TEAM, third, vases().uuid); // there are only two
  new LineupTeamAdapter(TEAM).onRemove(third);
  // Any worn treasure is turned into its code, as it does not matter which stack it comes from. An
  // empty slot stays ''.
  const worn = [...lineups().posMap(TEAM).keys()].map(uuid => lineups().toyOfSlot(TEAM, uuid) && VASE);
  expect(worn).toEqual([VASE, VASE, '']);
  // Grouped by code, the free counts of all stacks are added up. Both vases are in use here, so
  // the sum is not above 0 and no entry is left.
  const free = oneOfEach(
    ToyModule.Ins.allToys,
    ({ code }) => `${code}`,
    ({ uuid }) => lineups().freeToyCount(TEAM, uuid),
  );
  expect(free).toEqual([]);
});
