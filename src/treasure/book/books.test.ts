import { expect, test } from 'vitest';
import { Adventure } from '../../../world/game/adventure/adventure';
import { Bag } from '../../../world/game/bag/bag';
import type { Player } from '../../../world/game/server/Player';
import { CelestialBooks } from '../../../world/game/treasure/celestialBooks';
import { veteran } from '../../../world/states/veteran';
import { filled } from '../../../world/tables/filled';
import { RiskProxy } from '../../adventure/RiskProxy';
import { BagModule } from '../../bag/BagModule';
import { BagProxy } from '../../bag/BagProxy';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { RedDotKey } from '../../data/RedDotKey';
import { GearSlotKind, heroGear } from '../../equip/heroGear';
import { HeroModule } from '../../hero/HeroModule';
import { RewardParser } from '../../net/entity/RewardParser';
import { Totals } from '../../net/entity/Totals';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { SReward } from '../../net/records/SReward';
import { VehicleInfo } from '../../net/records/Vehicle';
import { enterGame } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { progressOf } from './bookRules';
import { CelestialBookGradeTable } from './bookTables';
import { CelestialBookModule } from './CelestialBookModule';
import { CelestialBookProxy } from './CelestialBookProxy';

const STONE = 30000186;
/** 归藏, which a hero of the veteran studies, 洛书 and 河图. */
const [STUDIED, SPARE, NEW] = [101, 103, 104];
const itemOf = (code: number) => 30000400 + code;

let player: Player;
const books = () => CelestialBookModule.Ins;
const placed = () => HeroModule.Ins.placedHeroes().map(({ uuid }) => uuid);
const reader = (code: number) => placed().indexOf(books().getBook(code)?.heroUuid ?? '-');
const power = (i: number) => HeroModule.Ins.getHero(placed()[i]!)!.fightCap;

test('a hero studies one book, and a book has one reader: who gets it is stronger, who gave it away weaker', () => {
  player = enterGame(veteran);
  const wear = (code: number, i: number) => CelestialBookProxy.Ins.wearBook({ code, heroUuid: placed()[i]! });
  const state = () => [reader(STUDIED), reader(SPARE)];
  const [strong, weak] = [power(0), power(1)];
  expect(state()).toEqual([0, -1]);
  wear(STUDIED, 1);
  expect([state(), power(0) < strong, power(1) > weak]).toEqual([[1, -1], true, true]);
  wear(SPARE, 1);
  expect(state()).toEqual([-1, 1]);
  wear(0, 1);
  expect([state(), power(1)]).toEqual([[-1, -1], weak]);
  wear(NEW, 1); // not yet
  expect(books().getBookOfHero(placed()[1]!)).toBeUndefined();
});

test('an item becomes a book, which the player’s own figure carries if it is the first; another copy stays an item', () => {
  player = enterGame();
  player.get(Adventure).goTo(21);
  RiskProxy.Ins.info();
  const activate = () => {
    BagProxy.Ins.compose({ code: itemOf(STUDIED), num: 1 });
    UIMgr.Ins.closeWindows(); // the reward is the player's when they have seen it
  };
  const state = () => [books().getBook(STUDIED)?.starLv, BagModule.Ins.itemCount(itemOf(STUDIED)), books().shownBook];
  expect([state(), books().canActivateAny()]).toEqual([[undefined, 1, 0], true]);
  activate();
  expect([state(), books().canActivateAny()]).toEqual([[0, 0, STUDIED], false]);
  player.get(Bag).add(itemOf(STUDIED), 1);
  BagProxy.Ins.requestBag();
  activate();
  expect(state()).toEqual([0, 1, STUDIED]);
});

test('steps, refinement and stars are paid for and make the reader stronger, and all is the same after a reconnection', () => {
  player = enterGame(veteran);
  const stones = () => BagModule.Ins.itemCount(STONE);
  const state = () => [books().bookExp, books().refineLevel, books().getBook(STUDIED)!.starLv];
  const deeds: [() => void, paid: number, state: number[]][] = [
    // the last of the steps costs one stone more
    [() => CelestialBookProxy.Ins.levelUpBook({ lv: 4 }), 17, [24, 0, 2]],
    [() => CelestialBookProxy.Ins.refineBook({ lv: 1 }), 5, [24, 1, 2]],
    [() => CelestialBookProxy.Ins.starUpBook({ code: STUDIED }), 0, [24, 1, 3]],
  ];
  for (const [run, paid, after] of deeds) {
    const [strength, before] = [power(0), stones()];
    run();
    expect([state(), before - stones(), power(0) > strength]).toEqual([after, paid, true]);
  }
  player.get(Bag).take(STONE, stones());
  CelestialBookProxy.Ins.levelUpBook({ lv: 1 });
  CelestialBookProxy.Ins.starUpBook({ code: NEW });
  expect(state()).toEqual([24, 1, 3]);
  books().setBookInfo(ProtoCodec.create(VehicleInfo, {}));
  expect([books().bookExp, books().getBook(STUDIED)]).toEqual([1, undefined]);
  ModuleRegistry.Ins.resetAll(false);
  expect(state()).toEqual([24, 1, 3]);
});

test('a book that has grown meanwhile isn’t put back by the reward that it came with', () => {
  player = enterGame(veteran);
  const reward = ProtoCodec.create(SReward, { vehicles: [{ code: SPARE }] });
  RewardParser.Ins.apply(reward);
  Totals.Ins.renew();
  player.get(CelestialBooks).find(SPARE)!.starLv = 1;
  CelestialBookProxy.Ins.requestBookInfo();
  UIMgr.Ins.closeWindows();
  expect(books().getBook(SPARE)!.starLv).toBe(1);
});

test('steps add up to overall levels, and behind the last one there is none', () => {
  filled(CelestialBookGradeTable);
  const places = [1, 3, 4, 130, 154, 999].map(progressOf);
  expect(places.map(({ level, done, times }) => [level, done, times])).toEqual([
    [0, 1, 4],
    [0, 3, 4],
    [1, 0, 6],
    [10, 0, 24],
    [10, 24, 24],
    [10, 869, 24],
  ]);
});

test('red dots: a hero without a book can have the one that nobody reads, a reader’s book can grow', () => {
  player = enterGame(veteran);
  const gear = heroGear.get(GearSlotKind.Horse)!;
  const dots = () =>
    placed()
      .slice(0, 2)
      .map(uuid => [gear.canWear(uuid), gear.canImprove(uuid)]);
  expect([dots(), RedDotMgr.Ins.hasDot(RedDotKey.CelestialBook)]).toEqual([
    [
      [false, true],
      [true, false],
    ],
    true,
  ]);
  for (const code of [STONE, ...[STUDIED, NEW].map(itemOf)]) BagModule.Ins.removeItem({ code, num: 999 });
  expect([dots(), RedDotMgr.Ins.hasDot(RedDotKey.CelestialBook)]).toEqual([
    [
      [false, false],
      [true, false],
    ],
    false,
  ]);
  CelestialBookProxy.Ins.wearBook({ code: SPARE, heroUuid: placed()[1]! });
  expect(dots()).toEqual([
    [false, false],
    [false, false],
  ]);
});
