import { expect, test } from 'vitest';
import { pack } from '../../core/codec/QuickLz';
import { Dictionary } from '../../core/collections/Dictionary';
import { List } from '../../core/collections/List';
import { VoSerializer } from '../../core/storage/VoSerializer';
import { clock, files } from '../../engine/headless/drivers';
import { Vec3 } from '../../engine/math';
import { ClipRegistry } from '../../ui/clips/ClipRegistry';
import { DelayClipData } from '../../ui/clips/DelayClip';
import type { ClipDataNode } from '../../ui/clips/data/ClipDataNode';
import { ResourceClipData } from '../../ui/clips/data/ResourceClipData';
import { SequenceClipData } from '../../ui/clips/SequenceClip';
import { AssetLoadedEvent } from './AssetLoadedEvent';
import { readVo } from './readVo';
import { VoAssetLoader } from './VoAssetLoader';

/** Notes each load that has ended: whether it failed. */
function loads(): boolean[] {
  const heard: boolean[] = [];
  VoAssetLoader.Ins.on(AssetLoadedEvent.Loaded, (_: VoAssetLoader, [error]: [Error?]) => heard.push(!!error), heard);
  return heard;
}

test('a JSON file becomes lists, places and clip data', () => {
  expect(readVo({ $vn: 'SequenceClipData', Childs: [] })).toEqual(new SequenceClipData());
  expect(readVo([0, { x: 1, y: 2 }, { a: null }, false])).toEqual(
    new List<unknown>(0, new Vec3(1, 2), { a: null }, false),
  );
});

test('timelines are loaded once, and one that is broken doesn’t spoil the others', () => {
  const heard = loads();
  const good = { Node: { $vn: 'DelayClipData', Duration: 2 } };
  files.add({ 'timeline/skills.json': { 5: good, 6: { Node: { $vn: 'NoSuchClipData' } } } });
  for (let i = 0; i < 2; i++) {
    VoAssetLoader.Ins.loadJson('res/data/skills');
    clock.advance(1);
  }
  expect([VoAssetLoader.Ins.get('5')!.Node, VoAssetLoader.Ins.get('6')]).toEqual([
    Object.assign(new DelayClipData(), { Duration: 2 }),
    undefined,
  ]);
  expect([heard, files.requests.filter(url => url.includes('skills')).length]).toEqual([[false, false], 1]);
});

test('a packed file takes the place of the one before; a missing one may be asked for again', () => {
  const heard = loads();
  const Store = new Dictionary().add('5', { Node: Object.assign(new DelayClipData(), { Duration: 3 }) });
  files.add({ 'data/b.bin': pack(VoSerializer.Ins.toBytes({ Store })), 'timeline/a.json': { 5: {} } });
  VoAssetLoader.Ins.loadJson('res/data/a'); // nobody hears of it any more
  VoAssetLoader.Ins.loadBinary('res/data/b');
  clock.advance(1);
  expect(VoAssetLoader.Ins.get('5')!.Node).toMatchObject({ Duration: 3 });
  const packed = VoAssetLoader.Ins['held']['asset']!;
  const users = packed.refCount;
  for (let i = 0; i < 2; i++) {
    VoAssetLoader.Ins.loadBinary('res/data/none');
    clock.advance(1);
  }
  expect([VoAssetLoader.Ins.get('5'), heard]).toEqual([undefined, [false, true, true]]);
  VoAssetLoader.Ins.loadJson('res/data/a');
  clock.advance(1);
  expect(packed.refCount).toBe(users - 1);
});

test('of a packed file that is newer than the game, only what it doesn’t know is missing', () => {
  const [delay, newer] = ['DelayClipData', 'DelayClipDat2'].map(text => new TextEncoder().encode(text));
  const glow = Object.assign(new ResourceClipData(), { EffectPath: 'glow' });
  const sequence = (...children: ClipDataNode[]) =>
    Object.assign(new SequenceClipData(), { Childs: new List(...children) });
  const Store = new Dictionary()
    .add('4', { Node: sequence(new DelayClipData(), glow) })
    .add('5', { Node: sequence(glow, new DelayClipData()) })
    .add('6', { Node: new DelayClipData() })
    .add('7', { Node: glow });
  const bytes = VoSerializer.Ins.toBytes({ Store });
  for (let at = 0; at < bytes.length; at++)
    if (delay!.every((byte, i) => bytes[at + i] === byte)) bytes.set(newer!, at);
  files.add({ 'data/new.bin': pack(bytes) });
  VoAssetLoader.Ins.loadBinary('res/data/new');
  clock.advance(1);
  const shown = ['4', '5', '6', '7'].map(key => VoAssetLoader.Ins.getChildren(key).length);
  expect([shown, VoAssetLoader.Ins.get('6')]).toEqual([[0, 1, 0, 1], undefined]);
  for (const key of ['4', '5'])
    expect(() => ClipRegistry.instance.create(VoAssetLoader.Ins.get(key)!.Node)).toThrow('No clip plays');
});
