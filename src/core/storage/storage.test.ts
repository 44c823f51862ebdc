/*
 * Checks the value serializer by round trips, by its exact bytes and by damaged input, and then
 * the caches and counters that live through logins, logouts and restarts. Errors that the code
 * reports instead of throwing are collected in `logged`, which is emptied before each test. A
 * restart is played by clearSingles: what a manager knows afterwards must have come from the
 * storage.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Color } from '../../engine/Color';
import { drivers } from '../../engine/drivers';
import { clock } from '../../engine/headless/drivers';
import { Vec2, Vec3 } from '../../engine/math';
import { ModuleRegistry } from '../base/ModuleRegistry';
import { RegisterClass } from '../base/RegisterClass';
import { SerialIdMgr } from '../base/SerialIdMgr';
import { clearSingles } from '../base/single';
import { ByteReader } from '../codec/ByteReader';
import { Dictionary } from '../collections/Dictionary';
import { List } from '../collections/List';
import { CurrencyType } from '../enums/CurrencyType';
import { Logger } from '../log/Logger';
import { DailyFlagCache } from './DailyFlagCache';
import { RoleCounterStore } from './RoleCounterStore';
import { UserCacheMgr } from './UserCacheMgr';
import { VoSerializer } from './VoSerializer';

@RegisterClass('TestPet')
class TestPet {
  name = '';
  friends = new List<TestPet>();
  /**
   * The default matters: readFields asks for an instance by class name alone and sets the fields
   * afterwards.
   */
  constructor(name = '') {
    this.name = name;
  }
}

/**
 * Needs a registration of its own, as the stored class name decides that a bird comes back as a
 * bird.
 */
@RegisterClass('TestBird')
class TestBird extends TestPet {
  wings = 2;
}

let logged: unknown[];

beforeEach(() => {
  logged = [];
  // Keeps only the first argument, the message, so that the tests needn't match the error objects
  // passed along with it.
  vi.spyOn(Logger, 'error').mockImplementation(line => void logged.push(line));
});

/**
 * Goes by way of the text, the form in which values reach the storage.
 */
const copy = (value: unknown) => VoSerializer.Ins.getVo(VoSerializer.Ins.toText(value));

test.each([
  ['numbers', [0, -1.5, 1e21, 2 ** 40]],
  ['an id beyond 2^53', { id: 9223372036854775807n }],
  ['texts and flags', { a: '中文,"x"', b: '', c: false, d: null }],
  ['a mixed list', new List<unknown>(1, 'a', undefined, true)],
  ['nested arrays', [[1, 2], [], [[3]]]],
  [
    'keys of both kinds',
    new Dictionary<string | number, unknown>().add(5, 'five').add('six', 6).add('none', undefined),
  ],
  ['vectors and colours', [new Vec2(1.5, -2), new Vec3(1, 2, 3), new Color(1, 2, 3, 4)]],
  ['different classes in one list', new List(new TestPet('cat'), new TestBird('owl'))],
])('%s come back as they were stored', (_, value) => {
  // The strict comparison also looks at classes and undefined items, so an array in place of a
  // List would fail.
  expect(copy(value)).toStrictEqual(value);
});

test('the stored form of containers', () => {
  const reader = new ByteReader().init(VoSerializer.Ins.toBytes(new Dictionary<string, number>().add('a', 7)));
  expect([reader.readByte(), reader.readInt()]).toEqual([12, 1]);
  // Five bytes: two for "a", one for the presence flag, two for the number, which is stored as the
  // text "7".
  expect([reader.readString(), reader.readString(), reader.readInt()]).toEqual(['String', 'Number', 5]);
  expect([reader.readString(), reader.readByte(), reader.readString(), reader.atEnd()]).toEqual(['a', 1, '7', true]);

  reader.init(VoSerializer.Ins.toBytes([]));
  // After an empty array's name nothing follows, not even a block length.
  expect([reader.readByte(), reader.readInt(), reader.readString(), reader.atEnd()]).toEqual([17, 0, 'unknown', true]);
});

test('what cannot be stored is named; an unknown class is left out when it is read', () => {
  class Stranger {}
  expect(() => VoSerializer.Ins.toText({ who: [new Stranger()] })).toThrow('Stranger');
  // Functions are refused by the same check; the name in the message is that of their constructor.
  expect(() => VoSerializer.Ins.toText({ run: () => {} })).toThrow('Function');

  const bytes = VoSerializer.Ins.toBytes({ pets: [new TestPet('cat')], after: 1 });
  // One character for each byte, so an index in the text is an offset in the bytes.
  const at = String.fromCharCode(...bytes).indexOf('TestPet');
  // Turns TestPet into BestPet. The name keeps its length, so the lengths stored around it stay
  // right and only the lookup fails. The first match is the kind name in the array's header, so
  // the array is lost as a whole and reported once.
  bytes[at] = 'B'.charCodeAt(0);
  expect(VoSerializer.Ins.getVo(bytes)).toEqual({ pets: undefined, after: 1 });
  expect(logged).toEqual([expect.stringContaining('BestPet')]);
});

test('each player has their own values, and everybody the global ones', () => {
  const cache = UserCacheMgr.Ins;
  cache.setValue('music', 1);
  cache.setGlobal('server', { id: 3 });
  // Before a login a player's value is not kept, while a global one is.
  expect([cache.getValue('music'), cache.hasData('music'), cache.getGlobal('server')]).toEqual([
    undefined,
    false,
    { id: 3 },
  ]);

  cache.login(1001);
  cache.setValue('music', 3.7);
  cache.setValue('name', '12');
  cache.setData('list', new List(1, 2));
  cache.setData('list', undefined);
  // 3.7 comes back as 3 but the text '12' stays a text, and setting undefined leaves the earlier
  // list in place.
  expect([cache.getValue('music'), cache.getValue('name'), cache.getData('list')]).toEqual([3, '12', new List(1, 2)]);
  // A player's key begins with the id, a global key doesn't.
  expect([drivers.storage.get('1001_music_2'), drivers.storage.get('server_2')]).toEqual([
    expect.stringMatching(/^\d+(,\d+)+$/),
    expect.any(String),
  ]);

  cache.login(1002);
  expect(cache.getValue('music')).toBeUndefined();
  cache.logout();
  expect(cache.getData('list')).toBeUndefined();
  // The id as a text means the same player as the number 1001.
  cache.login('1001');
  expect(cache.hasData('music')).toBe(true);
  cache.removeData('music');
  expect([cache.hasData('music'), globalThis.$UserCacheMgr]).toEqual([false, cache]);
});

test('a daily value is gone on the next day', () => {
  const cache = UserCacheMgr.Ins;
  cache.login(1);
  cache.setDayText('20240315');
  cache.setDaily('seen', true);
  expect(cache.getDaily('seen')).toBe(true);
  cache.setDayText('20240316');
  expect(cache.getDaily('seen')).toBeUndefined();
});

test.each(['14,6', '99', '17,255,255,255,127,6,78,117,109,98,101,114,4,0,0,0,0,0,0,0', 'hello'])(
  'unreadable storage, "%s", is reported and counts as nothing',
  text => {
    // Put in place before the login, so that the cache meets the bad text when it loads its flags.
    drivers.storage.set('1_MemoryStorage_2', text);
    UserCacheMgr.Ins.login(1);
    DailyFlagCache.Ins.onLogin();
    expect(DailyFlagCache.Ins.isMarkedToday('gift')).toBe(false);
    expect(logged).toEqual([expect.stringContaining('1_MemoryStorage_2')]);
  },
);

test('a full storage is reported, and the game goes on', () => {
  vi.spyOn(drivers.storage, 'set').mockImplementation(() => {
    // The error must end inside setGlobal, which reports the key; if it came through, the test
    // would fail at that call.
    throw new Error('Quota exceeded');
  });
  UserCacheMgr.Ins.setGlobal('server', 3);
  expect(logged).toEqual([expect.stringContaining('server_2')]);
});

test('a daily flag holds for its date only, and survives a new start', () => {
  UserCacheMgr.Ins.login(1);
  clock.set(new Date(2026, 2, 5, 23).getTime());
  DailyFlagCache.Ins.markToday('gift');
  // Drops the managers in memory, so the flag can only be found through the storage.
  clearSingles();
  UserCacheMgr.Ins.login(1);
  DailyFlagCache.Ins.onLogin();
  expect(DailyFlagCache.Ins.isMarkedToday('gift')).toBe(true);
  // Months count from 0. Only the month moves on and the day number stays 5, so a check by the day
  // alone would still find the flag.
  clock.set(new Date(2026, 3, 5, 12).getTime());
  expect(DailyFlagCache.Ins.isMarkedToday('gift')).toBe(false);
});

test('at a login every manager finds the daily flags of the player who comes, not of the one before', () => {
  ModuleRegistry.Ins.init();
  const marked: boolean[] = [];
  // Looks at the flags in the middle of loginAll, as any manager might. Marking another one there
  // would mix up the players if the flags of the previous one were still loaded.
  vi.spyOn(SerialIdMgr.Ins, 'onLogin').mockImplementation(() => {
    marked.push(DailyFlagCache.Ins.isMarkedToday('gift'));
    DailyFlagCache.Ins.markToday('seen');
  });
  UserCacheMgr.Ins.login(1);
  DailyFlagCache.Ins.markToday('gift');
  for (const player of [2, 1, 2]) {
    ModuleRegistry.Ins.signOutAll();
    UserCacheMgr.Ins.login(player);
    ModuleRegistry.Ins.loginAll();
  }
  // Player 2 has no flag, player 1 finds the one marked above, and player 2 still has none on the
  // second visit.
  expect(marked).toEqual([false, true, false]);
});

test('serial numbers go on after a new start', () => {
  UserCacheMgr.Ins.login(1);
  SerialIdMgr.Ins.getId('round');
  // Saved by hand, because the restart on the next line forgets the numbers in memory.
  SerialIdMgr.Ins.saveCache();
  clearSingles();
  UserCacheMgr.Ins.login(1);
  // 'round' has used up 1 and goes on with 2; 'other' is new and starts with 1.
  expect([SerialIdMgr.Ins.getId('round'), SerialIdMgr.Ins.getId('other')]).toEqual([2, 1]);
});

test('counters are announced when they are set, and all of them after a list', () => {
  const store = RoleCounterStore.Ins;
  const heard: string[] = [];
  for (const id of [CurrencyType.Gold, CurrencyType.FishingCoin]) {
    // The listener asks the store for the number, so a counter must already hold its new value
    // when it is announced.
    store.on(id, () => heard.push(`${id}: ${store.getCounter(id)}`), store);
  }
  store.setCounter(CurrencyType.FishingCoin, 100);
  store.fillCounters({ currencies: [5, 7n] });
  store.fillCounters({ currencies: [] });
  store.fillCounters(undefined);
  expect(heard).toEqual(['22: 100', '2: 7', '2: 7', '22: 100']);
  store.onLogout();
  expect(store.getCounter(CurrencyType.Gold)).toBe(0);
});
