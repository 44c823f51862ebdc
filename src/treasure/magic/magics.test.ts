import { beforeEach, expect, test } from 'vitest';
import { Weapons } from '../../../world/game/magics';
import type { Player } from '../../../world/game/server/Player';
import { veteran } from '../../../world/states/veteran';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { HeroModule } from '../../hero/HeroModule';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Magical } from '../../net/records/Magical';
import { SCost, SReward } from '../../net/records/SReward';
import { enterGame } from '../../testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { MagicModule } from './MagicModule';
import { MagicModuleEventType } from './MagicModuleEventType';
import { MagicProxy } from './MagicProxy';
import { entriesOf } from './magicRules';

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
