/*
 * Checks the three ways of loading a language package: at once, deferred, and frame by frame.
 * `makePackage` writes a package in memory, `newLoader` records the event types a loader emits,
 * and the tests drive frames by calling `TickMgr.Ins.lateTick` themselves. Translations are looked
 * up through static methods, because the loaders share one set of text tables.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { ByteReader } from '../codec/ByteReader';
import { ByteWriter } from '../codec/ByteWriter';
import { TickMgr } from '../time/TickMgr';
import { TablePackLoader } from './TablePackLoader';

type Records = [key: string, value: string][];

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

function makePackage(sections: Records[], extra = 0): ByteReader {
  const writer = new ByteWriter();
  writer.writeInt(12);
  writer.writeString('main');
  for (const records of sections) {
    const body = new ByteWriter();
    for (const text of records.flat()) body.writeString(text);
    // The stated length includes the surplus bytes, so the records end before the section does.
    writer.writeInt(body.length + extra);
    writer.writeInt(records.length);
    writer.append(body);
    for (let i = 0; i < extra; i++) writer.writeByte(0);
  }
  return new ByteReader().init(writer.buffer);
}

const texts: Records = [
  ['确定', 'OK'],
  ['取消', 'No'],
  ['取消', 'Cancel'],
  ['空', ''],
];

function newLoader() {
  const loader = new TablePackLoader();
  const events: number[] = [];
  for (const type of [0, 1, 2, 3]) loader.on(type, () => events.push(type), loader);
  return { loader, events };
}

test.each(['loadAll', 'loadDeferred'] as const)('%s translates what it has, the rest stays as it is', load => {
  const { loader, events } = newLoader();
  expect(loader[load](makePackage([[['a', 'b']], texts, []]))).toBe(true);
  expect([events, TablePackLoader.version, TablePackLoader.branch]).toEqual([[0, 3], 12, 'main']);
  expect(['确定', '取消', '空', '返回', ''].map(TablePackLoader.getResText)).toEqual(['OK', 'Cancel', '', '返回', '']);
  expect([TablePackLoader.getConfigText('a'), TablePackLoader.getCode('a')]).toEqual(['b', 'a']);
  // A section read to its last record becomes read-only, so the second package does not replace
  // OK.
  newLoader().loader.loadAll(makePackage([[], [['确定', 'Yes']], []]));
  expect(TablePackLoader.getResText('确定')).toBe('OK');
});

test.each(['loadAll', 'loadDeferred'] as const)(
  '%s refuses a package that is cut off or has the wrong length',
  load => {
    const whole = makePackage([[], texts, texts]);
    whole.buffer = whole.buffer.subarray(0, whole.length - 3);
    // The second package has one section instead of three, so opening the next one fails.
    for (const damaged of [whole, makePackage([texts], 0)]) {
      const { loader, events } = newLoader();
      expect([loader[load](damaged), events]).toEqual([false, [0, 1]]);
    }
  },
);

test('a section with bytes left over is refused at once, and skipped frame by frame', () => {
  expect(newLoader().loader.loadAll(makePackage([texts, [], []], 2))).toBe(false);
  const { loader, events } = newLoader();
  loader.loadPerFrame(makePackage([[], texts, []], 2));
  TickMgr.Ins.lateTick(1 / 60);
  // Each of the three sections reports its two surplus bytes once, the empty ones too. One frame's
  // budget covers them all, so Done follows in the same tick.
  expect([events, TablePackLoader.getResText('取消')]).toEqual([[0, 1, 1, 1, 3], 'Cancel']);
});

test('frame by frame it reads what the budget allows, across sections', () => {
  const { loader, events } = newLoader();
  const done = vi.fn();
  const many: Records = Array.from({ length: 8 }, (_, i) => [`k${i}`, `v${i}`]);
  loader.loadPerFrame(makePackage([many, many, []]), done, 3000, 1);
  const seen = () => [
    TablePackLoader.getConfigText('k7'),
    TablePackLoader.getResText('k1'),
    TablePackLoader.getResText('k7'),
  ];
  // 3600 units a second, 60 a frame: ten records
  TickMgr.Ins.lateTick(1 / 60);
  // At 6 units a record, eight records finish the first section for 48; the remaining 12 pay for
  // k0 and k1 of the second.
  expect([seen(), done.mock.calls.length]).toEqual([['v7', 'v1', 'k7'], 0]);
  TickMgr.Ins.lateTick(1 / 60);
  TickMgr.Ins.lateTick(1 / 60);
  // The second tick already finishes; the third shows that `done` is not called twice.
  expect([seen(), done.mock.calls.length, events]).toEqual([['v7', 'v1', 'v7'], 1, [0, 3]]);
});

test('long frames slow the reading down, and every frame reads one record at least', () => {
  const { loader } = newLoader();
  const many: Records = Array.from({ length: 100 }, (_, i) => [`k${i}`, `v${i}`]);
  loader.loadPerFrame(makePackage([many, [], []]), undefined, 144, 100);
  const count = () => many.filter(([key]) => TablePackLoader.getConfigText(key) !== key).length;
  // a frame of 1 s counts as 5/60 s: 120, then 100 units a second
  TickMgr.Ins.lateTick(1);
  // 120 units a second for 5/60 s make 10 units, and a started record is read whole: two records.
  expect(count()).toBe(2);
  TickMgr.Ins.lateTick(1);
  expect(count()).toBe(4);
  // A frame of no length still has a budget of 1, which rounds up to one record.
  TickMgr.Ins.lateTick(0);
  expect(count()).toBe(5);
});

test('frame by frame, a package that ends early never counts as loaded', () => {
  const short = newLoader();
  const done = vi.fn();
  short.loader.loadPerFrame(makePackage([texts]), done);
  const cut = newLoader();
  const whole = makePackage([texts, texts, texts]);
  whole.buffer = whole.buffer.subarray(0, 20);
  cut.loader.loadPerFrame(whole, done);
  // After Ended or Failed the loader stops ticking, so further frames add no events.
  for (let i = 0; i < 5; i++) TickMgr.Ins.lateTick(1 / 60);
  expect([short.events, cut.events, done.mock.calls]).toEqual([[0, 2], [0, 1], []]);
});
