import { beforeEach, expect, test, vi } from 'vitest';
import { Heroes } from '../../world/game/hero/heroes';
import type { Player } from '../../world/game/server/Player';
import { give } from '../../world/game/things';
import { ActModule } from '../activity/ActModule';
import { BagModule } from '../bag/BagModule';
import { BagProxy } from '../bag/BagProxy';
import { CurrencyType } from '../core/enums/CurrencyType';
import { RoleCounterStore } from '../core/storage/RoleCounterStore';
import { RedDotKey } from '../data/RedDotKey';
import { EquipModule } from '../equip/EquipModule';
import { RewardParser } from '../net/entity/RewardParser';
import { ProtoCodec } from '../net/message/ProtoCodec';
import type { Hero } from '../net/records/Hero';
import { SReward } from '../net/records/SReward';
import { RoleModule } from '../player/RoleModule';
import { enterGame } from '../testing';
import { RedDotMgr } from '../ui/common/reddot/RedDotMgr';
import { MainStateMgr } from '../ui/state/MainStateMgr';
import { HeroGradeKind } from './HeroGradeKind';
import { HeroModule } from './HeroModule';
import { HeroModuleEventType } from './HeroModuleEventType';
import { HeroPosChange } from './HeroPosChange';
import { HeroProxy } from './HeroProxy';

let player: Player;
let heroes: HeroModule;
const proxy = () => HeroProxy.Ins;
const coins = () => RoleCounterStore.Ins.getCounter(CurrencyType.Gold);
const shards = (kind: number) => BagModule.Ins.itemCount(30800000 + kind);

/** As the client knows it now. */
const hero = (kind: number): Hero => heroes.heroOfKind(kind)!;
const uuid = (kind: number) => hero(kind).uuid;
const team = () => heroes.posArray.map(placed => (placed ? heroes.heroName(heroes.getHero(placed)!.code) : ''));

beforeEach(() => {
  player = enterGame();
  heroes = HeroModule.Ins;
  // what is gained is shown first, and credited when that window closes
  const { apply } = RewardParser.Ins;
  vi.spyOn(RewardParser.Ins, 'apply').mockImplementation((reward, cost) => {
    apply.call(RewardParser.Ins, reward, cost, false);
  });
});

test('a hero gets its next grade, five levels and a star, and pays for them', () => {
  const [before, power, money] = [hero(401), RoleModule.Ins.info!.power, coins()];
  proxy().gradeUp({ uuid: before.uuid });
  const done = vi.fn();
  proxy().levelUp({ uuid: before.uuid, num: 5 }, [done]);
  expect(hero(401)).toMatchObject({ level: 25, sectionLevel: 1 });
  expect([coins() < money, BagModule.Ins.itemCount(30000007), done.mock.calls.length]).toEqual([true, 110, 1]);
  expect([hero(401).fightCap > before.fightCap, RoleModule.Ins.info!.power > power]).toEqual([true, true]);
  proxy().starUp({ uuid: uuid(301) });
  expect([hero(301).code, hero(301).starLevel, shards(301)]).toEqual([41010301, 1, 2]);
  expect(heroes.lowestUnactivatedCode(41000301)).toBe(41010301);
});

test('what is refused changes nothing, and whoever waits for a level-up hears of it', () => {
  const done = vi.fn();
  const records = () => heroes.heroes.map(({ level, sectionLevel, code }) => [level, sectionLevel, code]);
  const before = [records(), coins()];
  proxy().levelUp({ uuid: uuid(401), num: 1 }, [done]); // due for its grade
  proxy().levelUp({ uuid: 'nobody', num: 1 }, [done]);
  proxy().gradeUp({ uuid: uuid(304) });
  proxy().starUp({ uuid: uuid(401) });
  proxy().awaken({ uuid: uuid(401) });
  proxy().trainPotential({ uuid: uuid(401), count: 1 });
  expect([records(), coins()]).toEqual(before);
  expect(done.mock.calls.map(([{ err }]) => err)).toEqual([1, 1]);
});

test('heroes join the team, change places and leave it', () => {
  expect(team()).toEqual(['凌霄', '寒江', '白芷', '紫霄', '']);
  proxy().putOn({ uuid: uuid(109) });
  expect([team()[4], heroes.firstFreePos]).toEqual(['青蝉', 0]);
  proxy().putOn({ uuid: uuid(801) }); // no place is left
  proxy().takeOff({ uuid: uuid(304), type: HeroPosChange.Change, newUuid: uuid(801) });
  proxy().takeOff({ uuid: uuid(206), type: HeroPosChange.Normal });
  expect([team(), hero(206).level]).toEqual([['凌霄', '无相', '', '紫霄', '青蝉'], 16]);
  const money = coins();
  proxy().takeOff({ uuid: uuid(301), type: HeroPosChange.Remove });
  expect([hero(301).level, coins() > money]).toEqual([1, true]);
  proxy().setPositions({ positions: { 1: uuid(109), 3: uuid(401) } });
  expect(team()).toEqual(['青蝉', '', '凌霄', '', '']);
});

test('a new hero is made of its shards and comes dressed; a second one comes as shards again', () => {
  const dot = () => RedDotMgr.Ins.hasDot(RedDotKey.HeroShardCompose);
  expect([dot(), heroes.hasKind(110), shards(110)]).toEqual([true, false, 20]);
  BagProxy.Ins.compose({ code: 30800110, num: 1 });
  expect([hero(110).level, EquipModule.Ins.equipsOfHero(uuid(110)).length, shards(110)]).toEqual([1, 4, 0]);
  expect(heroes.collection.has(41000110)).toBe(true);
  proxy().requestHeroList();
  expect([heroes.heroCount(), hero(110).code]).toEqual([7, 41000110]);
});

test('the handbook gives points for new heroes, and rewards for points', () => {
  const told: unknown[] = [];
  heroes.on(HeroModuleEventType.HandbookChanged, (_, args) => told.push(args), told);
  const [points, diamonds] = [heroes.starExp, RoleCounterStore.Ins.getCounter(CurrencyType.Diamond)];
  const fly = vi.fn();
  proxy().claimKindReward({ code: 41000109 }, [41000109, fly]);
  expect([heroes.starExp - points, heroes.isNotActivated(41000109), fly.mock.calls.length]).toEqual([1, false, 1]);
  proxy().claimStarReward({ id: 10 });
  expect(heroes.isStarRewardClaimed(10)).toBe(true);
  expect(RoleCounterStore.Ins.getCounter(CurrencyType.Diamond) - diamonds).toBe(50);
  expect(told).toEqual([[41000109, fly], [HeroModuleEventType.StarExpChanged]]);
});

test('a void hero is as strong as whom it is bound to, until the binding is paid off', () => {
  const events: unknown[] = [];
  const note =
    (name: string) =>
    (_: unknown, [now, before]: [Hero, Hero | string]) =>
      events.push([name, now.level, typeof before === 'string' ? before : before.level]);
  heroes.on(HeroModuleEventType.BindPreview, note('preview'), events);
  heroes.on(HeroModuleEventType.BindDone, note('bound'), events);
  heroes.on(HeroModuleEventType.UnbindDone, note('free'), events);
  const pair = { voidHeroUuid: uuid(801), boundHeroUuid: uuid(401) };
  proxy().previewVoidBind(pair, [pair.boundHeroUuid]);
  proxy().voidBind(pair);
  expect(hero(801)).toMatchObject({ code: 41040801, level: 20, heroClass: 1, boundHeroUuid: uuid(401) });
  proxy().gradeUp({ uuid: uuid(401) });
  proxy().levelUp({ uuid: uuid(401), num: 1 });
  expect([hero(801).level, heroes.boundMap.size]).toEqual([21, 2]);
  const diamonds = RoleCounterStore.Ins.getCounter(CurrencyType.Diamond);
  proxy().voidUnbind({ voidHeroUuid: uuid(801) });
  expect([hero(801).level, heroes.boundMap.size]).toEqual([1, 0]);
  expect(diamonds - RoleCounterStore.Ins.getCounter(CurrencyType.Diamond)).toBe(100);
  expect(events).toEqual([
    ['preview', 20, uuid(401)],
    ['bound', 20, 1],
    ['free', 1, 21],
  ]);
});

test('a fully grown hero awakens and trains its potential', () => {
  const kept = player.get(Heroes).ofKind(401)!;
  Object.assign(kept, { code: 41400401, transformLevel: 6 });
  RewardParser.Ins.apply(ProtoCodec.create(SReward, give(player, [[3, 30000156, 20], [3, 30800401, 50]]))); // biome-ignore format: things
  proxy().requestHeroList();
  const steps: unknown[] = [];
  heroes.on(HeroModuleEventType.Awakened, () => steps.push(hero(401).awakeLevel), steps);
  heroes.on(HeroModuleEventType.PotentialGained, () => steps.push([...heroes.potentialGains.values()]), steps);
  proxy().awaken({ uuid: kept.uuid });
  expect([steps, hero(401).awakeLevel, hero(401).skills?.map(({ code }) => code)]).toEqual([[0], 1, [4010, 4015]]);
  proxy().trainPotential({ uuid: kept.uuid, count: 8 });
  proxy().trainPotential({ uuid: kept.uuid, count: 8 });
  expect([steps[1], steps[2], shards(401)]).toEqual([[4800, 48000, 2400, 240], [1200, 12000, 600, 60], 40]);
  proxy().raisePotentialGrade({ uuid: kept.uuid });
  expect([hero(401).potentialLevel, shards(401)]).toEqual([2, 20]);
});

test('a hero that is being exchanged stays as it is, and the player is asked whether to go there', () => {
  vi.spyOn(ActModule.Ins, 'getData').mockReturnValue({ swapLeftUuid: 'left', swapRightUuid: 'right' });
  const isOpen = vi.spyOn(ActModule.Ins, 'isOpen').mockReturnValue(true);
  const openAct = vi.spyOn(ActModule.Ins, 'openAct').mockReturnValue();
  const confirm = vi.spyOn(MainStateMgr.Ins, 'confirm').mockImplementation(({ clickCB }) => clickCB?.({ kind: 1 }));
  expect(['left', 'right', 'other', ''].map(heroes.checkActivityHold)).toEqual([true, true, false, false]);
  expect([confirm.mock.calls.length, openAct.mock.calls]).toEqual([2, [[419], [419]]]);
  isOpen.mockReturnValue(false);
  expect(heroes.checkActivityHold('left')).toBe(false);
});

test('a reset tells beforehand what it gives back', () => {
  const preview = vi.fn();
  proxy().askResetReturn({ uuid: uuid(401), type: HeroGradeKind.Star }, [preview]);
  expect(preview.mock.calls[0]![0].returned.entities).toMatchObject([{ num: 30 }]);
  const onReset = vi.fn();
  heroes.on(HeroModuleEventType.HeroReset, onReset, {});
  proxy().resetHero({ uuid: uuid(401), type: HeroGradeKind.Star });
  expect([hero(401).code, shards(401), onReset.mock.calls.length]).toEqual([41000401, 0, 1]);
});
