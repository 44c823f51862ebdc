import { beforeEach, expect, test } from 'vitest';
import type { Player } from '../../../world/game/server/Player';
import { Weapons } from '../../../world/game/treasure/Weapons';
import { veteran } from '../../../world/states/veteran';
import { ShopItemTable } from '../../bag/shop/ShopItemTable';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { EntityType } from '../../data/EntityType';
import { Quality } from '../../data/Quality';
import { HeroModule } from '../../hero/HeroModule';
import { EntityFactory } from '../../net/entity/EntityFactory';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Magical } from '../../net/records/Magical';
import { SCost, SReward } from '../../net/records/SReward';
import { enterGame } from '../../testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { MagicModule } from './MagicModule';
import { MagicModuleEventType } from './MagicModuleEventType';
import { MagicProxy } from './MagicProxy';
import { entriesOf, isSectionMaterial, nextSoulStep, sectionNeedNum, soulSectionRow } from './magicRules';
import { MagicTable, MagicType } from './magicTables';

const [IRON, STAR_GEM, GREEN_SWORD, DRAGON] = [110000001, 110000011, 110000101, 110000201];
const { WeaponsChanged, WearChanged, MaterialsChanged } = MagicModuleEventType;

let player: Player;
let heroes: string[];
const events: string[] = [];

const module = () => MagicModule.Ins;
const idle = (code: number) =>
  module().weapons.find(weapon => weapon.code === code && weapon.fresh && !weapon.heroUuid)!;
const weapon = (fields: object) => ProtoCodec.create(Magical, { uuid: 'x', code: DRAGON, num: 1, ...fields });
const power = (uuid: string) => HeroModule.Ins.getHero(uuid)!.fightCap;

beforeEach(() => {
  player = enterGame(veteran);
  heroes = HeroModule.Ins.placedHeroes().map(({ uuid }) => uuid);
  events.length = 0;
  for (const type of [WeaponsChanged, WearChanged, MaterialsChanged]) {
    module().on(type, () => void events.push(MagicModuleEventType[type]!), events);
  }
});

test('a hero wears one weapon and grows stronger by it; the one before is free again', () => {
  const [, hero = ''] = heroes;
  const before = power(hero);
  const [first, second] = [idle(GREEN_SWORD).uuid, idle(DRAGON).uuid];
  MagicProxy.Ins.wear({ uuid: first, heroUuid: hero });
  const withFirst = power(hero);
  MagicProxy.Ins.wear({ uuid: second, heroUuid: hero });
  expect([withFirst > before, power(hero) > withFirst]).toEqual([true, true]);
  expect([module().getWornBy(hero)?.uuid, module().getWeapon(first)?.heroUuid]).toEqual([second, '']);
  MagicProxy.Ins.takeOff({ uuid: second, heroUuid: hero });
  expect([module().getWornBy(hero), power(hero)]).toEqual([undefined, before]);
  expect(events).toEqual(Array(3).fill(['WeaponsChanged', 'WearChanged']).flat());
});

test('levels, stars and what a reset gives back: nothing is lost, and all is the same after a new login', () => {
  const { uuid } = idle(DRAGON);
  const held = () => [IRON, STAR_GEM, DRAGON].map(code => module().getWeaponCount(code));
  const grown = () => {
    const { level, star, exp, fresh } = module().getWeapon(uuid)!;
    return { level, star, exp, fresh };
  };
  const before = held();
  MagicProxy.Ins.levelUp({ uuid, materials: [{ uuid: idle(IRON).uuid, num: 11 }] });
  expect(grown()).toEqual({ level: 3, star: 0, exp: 100, fresh: false });
  for (const [pos] of entriesOf(module().getWeapon(uuid)!)) {
    MagicProxy.Ins.starUp({ uuid, pos, materials: [{ uuid: idle(STAR_GEM).uuid, num: 1 }] });
  }
  expect([grown().star, held()]).toEqual([1, [before[0]! - 11, before[1]! - 4, before[2]]]);
  const known = module().weapons;
  ModuleRegistry.Ins.resetAll(false);
  expect(module().weapons).toEqual(known);
  MagicProxy.Ins.reset({ uuid });
  UIMgr.Ins.close('RewardPopup'); // it credits what it has shown
  expect([grown(), held()]).toEqual([{ level: 1, star: 0, exp: 0, fresh: true }, before]);
});

test('a hero is marked when it could wear a weapon, or when its own could grow', () => {
  const [first = '', second = ''] = heroes;
  const dots = () => [first, second].map(hero => module().weaponHeroDot(hero));
  const own = (...fields: object[]) =>
    module().putWeapons(
      fields.map((each, i) => weapon({ uuid: `${i}`, ...each })),
      true,
    );
  const worn = { heroUuid: first, level: 1 };
  own(worn);
  expect(dots()).toEqual([false, false]);
  own(worn, { fresh: true });
  expect(dots()).toEqual([false, true]); // the same weapon could give it a star, but it has no entries
  own(worn, { code: IRON, num: 4, fresh: true });
  expect(dots()).toEqual([true, false]);
  own({ ...worn, exp: 1 }, { code: IRON, num: 3, fresh: true }, { code: STAR_GEM, num: 9, fresh: true });
  expect(dots()).toEqual([false, false]);
  own({ ...worn, entry: { 1: { level: 0 } } }, { code: STAR_GEM, num: 1, fresh: true });
  expect(dots()).toEqual([true, false]);
});

test('souls raise a weapon step by step into its first realm; what they have cost comes back', () => {
  const [hero = ''] = heroes;
  const { uuid } = module().getWornBy(hero)!;
  const state = () => module().getWeapon(uuid)!;
  const spent = () => [110000101, 110000102, 110000103].reduce((sum, code) => sum + module().getWeaponCount(code), 0);
  const [strength, before] = [power(hero), spent()];
  const steps: string[] = [];
  for (let step = nextSoulStep(state()); step && module().canSoulCast(state()); step = nextSoulStep(state())) {
    steps.push(step);
    const materials = module().weapons.filter(other => isSectionMaterial(state(), other));
    const needed = sectionNeedNum(soulSectionRow(DRAGON, state().soulSection + 1));
    const uuidInfos = materials.slice(0, needed).map(each => ({ uuid: each.uuid, num: 1 }));
    if (step === 'level') MagicProxy.Ins.soulLevelUp({ uuid });
    else if (step === 'realm') MagicProxy.Ins.soulRealmBreak({ uuid });
    else MagicProxy.Ins.soulSectionBreak({ uuid, uuidInfos });
  }
  expect(steps.join()).toBe(`${'level,level,section,'.repeat(5)}realm`);
  expect([before - spent(), power(hero) > strength]).toEqual([7, true]);
  expect(EntityFactory.Ins.create({ kind: EntityType.Magic, code: DRAGON, uuid })!.quality).toBe(Quality.Gold);
  MagicProxy.Ins.resetSoul({ uuid });
  UIMgr.Ins.close('RewardPopup');
  expect([spent(), power(hero), state().soulRealm]).toEqual([before, strength, 0]);
});

test('rewards and costs change what is there, and leave the records of the answers alone', () => {
  module().putWeapons([weapon({ uuid: 'iron', code: IRON, num: 2 })], true);
  const magicals = [weapon({ uuid: 'iron', code: IRON, num: 3 }), weapon({ uuid: 'new', num: 0 })];
  const reward = ProtoCodec.create(SReward, { magicals });
  RewardParser.Ins.apply(reward, undefined, false);
  expect([module().getWeaponCount(IRON), module().getWeaponCount(DRAGON), reward.magicals![0]!.num]).toEqual([5, 1, 3]);
  const paid = ['iron', 'unknown'].map(uuid => ({ uuid, num: 5 }));
  RewardParser.Ins.apply(undefined, ProtoCodec.create(SCost, { magicals: paid }));
  expect(module().weapons.map(({ uuid }) => uuid)).toEqual(['new']);
});

test('a weapon that our tables do not know is kept, and does no harm', () => {
  events.length = 0;
  module().putWeapons([weapon({ code: 119999999, heroUuid: heroes[0], star: 9 })]);
  expect(events).toEqual(['WeaponsChanged', 'WearChanged']);
  expect([module().weaponHeroDot(heroes[0]!), module().canSoulCast(module().getWeapon('x')!)]).toEqual([false, false]);
});

test('the world refuses what cannot be, whatever a window asks for', () => {
  const own = player.get(Weapons);
  const [first, second] = [idle(DRAGON), module().getWornBy(heroes[0]!)!];
  const iron = idle(IRON);
  const before = JSON.stringify(own.all);
  const [uuid, heroUuid] = [first.uuid, heroes[1]!];
  MagicProxy.Ins.wear({ uuid: iron.uuid, heroUuid });
  MagicProxy.Ins.wear({ uuid, heroUuid: 'nobody' });
  MagicProxy.Ins.takeOff({ uuid, heroUuid: '' });
  MagicProxy.Ins.levelUp({ uuid, materials: [{ uuid: iron.uuid, num: iron.num + 1 }] });
  MagicProxy.Ins.levelUp({ uuid, materials: [{ uuid: second.uuid, num: 1 }] });
  MagicProxy.Ins.levelUp({ uuid, materials: Array(2).fill({ uuid: iron.uuid, num: 1 }) });
  MagicProxy.Ins.starUp({ uuid, pos: 5, materials: [] });
  MagicProxy.Ins.reset({ uuid });
  MagicProxy.Ins.soulLevelUp({ uuid });
  expect(JSON.stringify(own.all)).toBe(before);
});

test('each legendary weapon is for sale', () => {
  const weapons = MagicTable.store.getValues().toArray();
  const wares = ShopItemTable.store.getValues().toArray();
  const sold = wares.flatMap(({ reward }) => [...(reward?.entites ?? [])].map(({ code }) => code));
  const legends = weapons.filter(({ kind, quality }) => kind === MagicType.Normal && quality >= Quality.Red);
  expect(legends.filter(({ code }) => !sold.includes(code)).map(({ name }) => name)).toEqual([]);
});
