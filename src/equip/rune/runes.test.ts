import { beforeEach, expect, test, vi } from 'vitest';
import { Adventure } from '../../../world/game/adventure/adventure';
import { Bag } from '../../../world/game/bag/bag';
import { Runes } from '../../../world/game/equip/runes';
import type { Player } from '../../../world/game/server/Player';
import { RiskProxy } from '../../adventure/RiskProxy';
import { BagModule } from '../../bag/BagModule';
import { ModuleRegistry } from '../../core/base/ModuleRegistry';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { RedDotKey } from '../../data/RedDotKey';
import { HeroModule } from '../../hero/HeroModule';
import { RewardParser } from '../../net/entity/RewardParser';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { Rune } from '../../net/records/Rune';
import { SCost, SReward } from '../../net/records/SReward';
import { enterGame, nextDay } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { RuneModule } from './RuneModule';
import { RuneMsg } from './RuneMsg';
import { RuneProxy } from './RuneProxy';
import { RuneType } from './RuneType';
import { RuneComposeTable, RuneTable } from './runeTables';

const [RED, GREEN, BLUE] = [100000001, 100000007, 100000013];
const RED_2 = RED + 1;
const RED_3 = RED + 2;
const SAND = 30000136;

let player: Player;
let heroUuid: string;
/** What the module announces, and where the rune is worn that it names. */
const events: string[] = [];

const module = () => RuneModule.Ins;
const stackOf = (code: number) => module().allRunes.find(rune => rune.code === code && !rune.heroUuid)!;
const free = () => [RED, GREEN, BLUE].map(code => module().freeCount(code));
/** Slots in which the hero wears something. */
const worn = () => [...module().getWornRunes(heroUuid).slots].flatMap(([pos, rune]) => (rune ? pos : []));
const rune = (fields: Partial<Rune>) => ProtoCodec.create(Rune, { uuid: 'x', code: RED, num: 1, ...fields } as Rune);

/** Nothing but these. */
function own(...runes: [code: number, num: number][]): void {
  module().onRuneList(runes.map(([code, num], i) => rune({ uuid: `${i}`, code, num })));
}

beforeEach(() => {
  player = enterGame();
  heroUuid = HeroModule.Ins.heroOfKind(401)!.uuid;
  events.length = 0;
  for (const type of [RuneType.Update, RuneType.Wear, RuneType.TakeOff, RuneType.ComposeDotChanged]) {
    module().on(type, (_, [rune]: [Rune?]) => void events.push(RuneType[type] + (rune?.pos ?? '')), events);
  }
});

// ---------------------------------------------------------------- what the player has

test('a rune leaves its stack for a hero, makes room for another one, and comes back', () => {
  const wear = (code: number, pos: number) => RuneProxy.Ins.wear({ uuid: stackOf(code).uuid, heroUuid, pos });
  const attack = () => HeroModule.Ins.getHero(heroUuid)!.attrs!.getByKey(1)!;
  const before = attack();
  expect([free(), worn()]).toEqual([[5, 3, 1], []]);
  wear(RED, 1);
  wear(GREEN, 10);
  expect(attack()).toBeGreaterThan(before);
  expect([free(), worn()]).toEqual([
    [4, 2, 1],
    [1, 10],
  ]);
  wear(RED, 1);
  expect(free()).toEqual([4, 2, 1]);
  RuneProxy.Ins.takeOff({ uuid: '', heroUuid, pos: 0 });
  expect([free(), worn()]).toEqual([[5, 3, 1], []]);
  expect(events).toEqual(['Wear1', 'Wear10', 'Wear1', 'TakeOff']);
});

test.each([
  ['of another colour', GREEN, 1],
  ['that is closed', BLUE, 19],
])('nobody wears a rune in a slot %s', (_, code, pos) => {
  RuneProxy.Ins.wear({ uuid: stackOf(code).uuid, heroUuid, pos });
  expect([worn(), events]).toEqual([[], []]);
});

test('two taps before the answer send one request', () => {
  const held: { module: number }[] = [];
  const send = vi.spyOn(player.client!, 'send').mockImplementation(message => void held.push(message));
  const { uuid } = stackOf(RED);
  for (let i = 0; i < 2; i++) {
    RuneProxy.Ins.wear({ uuid, heroUuid, pos: 1 });
    RuneProxy.Ins.takeOff({ uuid, heroUuid, pos: 1 });
    RuneProxy.Ins.combine({ code: RED_2, costs: [uuid, uuid, uuid], customAttrId: 1 });
  }
  send.mockRestore();
  expect(held.filter(({ module }) => module === RuneMsg.id)).toHaveLength(3);
});

test('after a reconnection the next stage brings everything anew, also that there is nothing left', () => {
  const reconnect = () => {
    ModuleRegistry.Ins.resetAll(false);
    RiskProxy.Ins.info();
  };
  player.get(Runes).add(BLUE, 4);
  RiskProxy.Ins.info();
  expect(free()).toEqual([5, 3, 1]);
  reconnect();
  expect(free()).toEqual([5, 3, 5]);
  for (const { code, num } of [...player.get(Runes).all]) player.get(Runes).takeOfCode(code, num);
  reconnect();
  expect([module().allRunes, free()]).toEqual([[], [0, 0, 0]]);
});

test('rewards and costs change what is there, and leave the records of the answers alone', () => {
  own([RED, 2]);
  const reward = ProtoCodec.create(SReward, { runes: [rune({ uuid: 'new', code: BLUE, num: 3 })] });
  for (let i = 0; i < 2; i++) RewardParser.Ins.apply(reward, undefined, false);
  expect([free(), reward.runes![0]!.num]).toEqual([[2, 0, 6], 3]);
  const paid = ['0', 'unknown'].map(uuid => ({ uuid, num: 2 }));
  RewardParser.Ins.apply(undefined, ProtoCodec.create(SCost, { runes: paid }));
  expect([free(), module().getRune('0')]).toEqual([[0, 0, 6], undefined]);
});

test('runes that the tables lack are left out', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  module().onRuneList([rune({ uuid: 'a', code: 7 }), rune({ uuid: 'b' })]);
  expect([module().allRunes.map(({ uuid }) => uuid), log.mock.calls.length]).toEqual([['b'], 1]);
});

// ---------------------------------------------------------------- red dots

test.each<[rule: string, stage: number, runes: [number, number][], worn: number[], hasDot: boolean]>([
  ['a free rune for an empty slot', 3, [[RED, 1]], [], true],
  ['none of its colour', 3, [[BLUE, 1]], [], false],
  ['the slot is taken, and the next one closed', 6, [[RED, 1]], [1], false],
  ['the next one is open', 7, [[RED, 1]], [1], true],
])('a hero could wear one more: %s', (_, stage, runes, places, hasDot) => {
  player.get(Adventure).goTo(stage);
  RiskProxy.Ins.info();
  own(...runes);
  module().setRunes(places.map(pos => rune({ uuid: `worn${pos}`, heroUuid, pos })));
  expect(module().heroSlotDot(heroUuid)).toBe(hasDot);
});

test.each<[rule: string, target: number, runes: [number, number][], sand: number, count: number]>([
  ['what there is least of', RED_2, [[RED, 7]], 50, 7],
  ['what it costs', RED_2, [[RED, 7]], 14, 2],
  ['each input on its own', RED_2, [[RED, 1]], 50, 1],
  ['any rune of the colour and level', RED_3, [[RED_2, 1], [100000019, 4]], 50, 1], // biome-ignore format: in one line
  ['the named one is missing', RED_3, [[100000019, 4]], 50, 0],
  ['no recipe', RED, [[RED, 9]], 50, 0],
])('how often a rune can be made: %s', (_, target, runes, sand, count) => {
  BagModule.Ins.setAll([{ code: SAND, num: sand }]);
  own(...runes);
  expect(module().combineCount(target)).toBe(count);
});

test('the dot for composing goes out for the day when the player looks', () => {
  const hasDot = () => RedDotMgr.Ins.hasDot(RedDotKey.RuneCompose);
  UserCacheMgr.Ins.login('1');
  expect(hasDot()).toBe(true);
  BagModule.Ins.setAll([]);
  expect(hasDot()).toBe(false);
  module().emit(RuneType.ComposeOpened); // nothing to see yet
  BagModule.Ins.setAll([{ code: SAND, num: 5 }]);
  expect([hasDot(), events]).toEqual([true, []]);
  module().emit(RuneType.ComposeOpened);
  expect([hasDot(), events]).toEqual([false, ['ComposeDotChanged']]);
  module().onLogout();
  module().onLogin();
  own([RED, 3]);
  expect(hasDot()).toBe(false);
  nextDay();
  expect(hasDot()).toBe(true);
});

// ---------------------------------------------------------------- composing

const composeRed = () => {
  const { uuid } = stackOf(RED);
  RuneProxy.Ins.combine({ code: RED_2, costs: [uuid, uuid, uuid], customAttrId: 2 });
};

test('without a window that shows it, a composed rune is credited at once', () => {
  composeRed();
  expect(UIMgr.Ins.isOpen('RewardPopup')).toBe(true);
  UIMgr.Ins.close('RewardPopup');
  expect([free()[0], BagModule.Ins.itemCount(SAND), player.get(Bag).count(SAND)]).toEqual([2, 15, 15]);
  expect(stackOf(RED_2).extraAttrs!.getByKey(512)).toBe(100);
});

test('three materials, one attribute: every recipe can be sent', () => {
  const wrong = RuneComposeTable.store
    .getValues()
    .toArray()
    .filter(({ code, inputs = [], customAttrs = [] }) => {
      const known = inputs.filter(([type, [kind, value, num]]) => {
        const rows = RuneTable.store.getValues().toArray();
        return (
          num === 1 && rows.some(row => (type === 1 ? row.code === value : row.kind === kind && row.level === value))
        );
      });
      return !RuneTable.get(code) || known.length !== 3 || !customAttrs.length;
    });
  expect(wrong).toEqual([]);
});
