import { beforeEach, expect, test, vi } from 'vitest';
import { Asset } from '../../engine/assets/Asset';
import { assetCache } from '../../engine/assets/assetCache';
import { assetSettings } from '../../engine/assets/Bundle';
import { JsonAsset } from '../../engine/assets/JsonAsset';
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { Texture } from '../../engine/assets/Texture';
import { clock, files } from '../../engine/headless/drivers';
import type { AnyClass } from '../../engine/registry';
import { setErrorReporter } from '../../engine/report';
import { parsePath, setExt } from './assetPath';
import { LoadPriority } from './LoadTask';
import { RawAssetLoader } from './RawAssetLoader';
import { ResMgr, ResMgrEvent } from './ResMgr';
import { ResPath } from './ResPath';

const res = () => ResMgr.resInstance;

beforeEach(() => {
  assetSettings.remoteServer = 'http://art';
  res().init(60, 10);
  files.add({
    'ui/panel.png': { width: 40, height: 20 },
    'shuzhi/gold.png': { width: 8, height: 8 },
    'data/fight.bin': new Uint8Array([1, 2]),
  });
});

function load<T extends Asset>(path: string, type: AnyClass<T>): T {
  let loaded: T | undefined;
  res().load(path, type, (error, asset) => {
    if (error) throw error;
    loaded = asset;
  });
  clock.runTimers();
  return loaded!;
}

test.each([
  ['', '', '', ''],
  ['res/ui/panel.png', 'res', 'ui/panel', '.png'],
  ['res/v1.2/panel.png?v=3.4', 'res', 'v1.2/panel?v=3.4', '.png'],
  ['shuzhi/gold.png', '', 'shuzhi/gold', '.png'],
  ['model/1001/1001', '', 'model/1001/1001', ''],
])('the path "%s"', (path, resFolder, resPath, ext) => {
  expect(parsePath(path)).toEqual({ resFolder, resPath, ext });
});

test.each([
  ['ui/icon.png', '.atlas', 'ui/icon.atlas'],
  ['ui/icon', '.png', 'ui/icon.png'],
  ['a/b.c.png?v=1', undefined, 'a/b.c?v=1'],
  ['a.b/c', '.png', 'a.b/c.png'],
])('%s with the extension %s is %s', (path, ext, changed) => {
  expect(setExt(path, ext)).toBe(changed);
});

test('pictures come from their bundle or as single files, and everybody gets the same', () => {
  const panel = load(ResPath.uiPath('panel'), SpriteFrame);
  const gold = load(ResPath.iconPath('gold'), SpriteFrame);
  expect(load('shuzhi/gold.png', SpriteFrame)).toBe(gold);
  expect(files.requests).toEqual(['http://art/assets/res/ui/panel.png', 'ext-res/shuzhi/gold.png']);
  expect([panel.refCount, gold.refCount, gold.texture!.refCount]).toEqual([1, 1, 1]);
});

test('a picture is freed 60 s after the last one who shows it has gone', () => {
  const gold = load('shuzhi/gold', SpriteFrame);
  const { texture } = gold;
  res().addRefs(gold);
  clock.advance(200);
  expect(gold.isFreed).toBe(false);
  res().decRefs([gold]);
  clock.advance(59);
  expect(gold.isFreed).toBe(false);
  clock.advance(12);
  expect([gold.isFreed, texture!.isFreed]).toEqual([true, true]);
});

test('an asset that was freed by force and loaded again is not freed under those who show it', () => {
  load('res/ui/panel', Texture).destroy();
  const panel = load('res/ui/panel', Texture);
  res().addRefs(panel);
  clock.advance(200);
  expect([panel.isFreed, panel.refCount]).toEqual([false, 2]);
});

test('a picture whose texture was freed by force is made anew', () => {
  const old = load('shuzhi/gold', SpriteFrame);
  RawAssetLoader.Ins.release('shuzhi/gold.png');
  const gold = load('shuzhi/gold', SpriteFrame);
  expect([old.texture!.isFreed, gold.texture!.isFreed]).toEqual([true, false]);
});

test('assets that are being worked on come past every cache, their other parameters untouched', () => {
  globalThis.$preview = true;
  clock.set(5);
  for (const address of ['http://faces/face?id=3', 'http://faces/7.png']) res().loadRemote(address, { ext: '.png' });
  clock.runTimers();
  expect(files.requests).toEqual(['http://faces/face?id=3&t=5', 'http://faces/7.png?t=5']);
});

test('low memory frees at once what nobody shows', () => {
  const panel = load('res/ui/panel', Texture);
  const gold = load('shuzhi/gold', Texture);
  res().addRefs(gold);
  expect(res().report()).toEqual({
    size: 40 * 20 * 4 + 8 * 8 * 4,
    tip: '总资源：0MB/0.003MB（2个） 待释放：0.003MB/0.003MB（2个）',
  });
  ($['forceGC'] as () => void)();
  expect([panel.isFreed, gold.isFreed]).toEqual([true, false]);
});

test('a cancelled load never answers; it makes room for the next one, and what it brings is freed later', () => {
  const arrived: string[] = [];
  const ask = (path: string, priority?: LoadPriority) =>
    res().load(path, Texture, (_, texture) => arrived.push(texture!.name), priority);
  files.add({ 'a.png': {}, 'b.png': {}, 'c.png': {}, 'd.png': {} });
  const release = files.hold('a.png');
  res().maxLoading = 1;
  const first = ask('res/a');
  const last = ask('res/b');
  ask('res/c', LoadPriority.HIGH);
  ask('res/d', LoadPriority.GOD);
  clock.runTimers();
  expect([arrived, res().isLoading(first), res().isLoading(last)]).toEqual([['d'], true, true]);
  res().cancelLoad(first);
  clock.runTimers();
  expect([arrived, res().isLoading(first)]).toEqual([['d', 'c', 'b'], false]);
  release();
  clock.runTimers();
  expect(arrived).toEqual(['d', 'c', 'b']);
  const late = assetCache.get('http://art/assets/res/a.png')!;
  expect(late.refCount).toBe(1);
  clock.advance(75);
  expect(late.isFreed).toBe(true);
});

test('a callback that throws is reported, and the next load starts', () => {
  const report = vi.fn();
  setErrorReporter(report);
  res().maxLoading = 1;
  const id = res().load('res/ui/panel', Texture, () => {
    throw new Error('mine');
  });
  expect(load('shuzhi/gold', Texture).width).toBe(8);
  expect(report).toHaveBeenCalledWith(new Error('mine'), expect.anything());
  expect(res().isLoading(id)).toBe(false);
});

test.each([
  ['res/gone', 'path:gone', 'http://art/assets/res/gone.json: not found'],
  ['shuzhi/gone', 'path:shuzhi/gone.json', 'ext-res/shuzhi/gone.json: not found'],
])('a missing file is told to the caller and announced: %s', (path, where, error) => {
  const told: unknown[] = [];
  res().on(ResMgrEvent.LoadError, (_, [, line]: [string, string]) => told.push(line), res());
  res().load(path, JsonAsset, missing => told.push(missing!.message));
  clock.runTimers();
  expect(told).toEqual([`${where} msg:${error}`, error]);
});

test.each<[what: string, ask: (done: (error?: Error) => void) => number]>([
  ['res/a,activity/b', done => res().loadMulti(['res/a', 'activity/b'], Texture, done)],
  ['shuzhi/a', done => res().loadMulti(['shuzhi/a'], Texture, done)],
  ['one bundle', done => res().loadMulti([], Texture, done)],
  ['model/1', done => res().loadSpine('model/1', done)],
  ['panel', done => res().load('panel', Texture, done)],
  ['undefined', done => res().load(undefined as unknown as string, Texture, done)],
  ['null', done => res().load(null as unknown as string, Texture, done)],
  ['shuzhi/sound', done => res().load('shuzhi/sound', Asset, done)],
])('a mistake is told at once and names what was asked for: %s', (what, ask) => {
  let message = '';
  expect(ask(error => (message = error!.message))).toBe(0);
  expect(message).toContain(what);
});

test('lists, bytes, and pictures by full address', () => {
  const got: unknown[] = [];
  files.add({ 'face?id=3': { width: 5, height: 5 }, 'hud.png': { width: 1, height: 1 } });
  res().loadMulti(['res/ui/panel', 'res/hud'], SpriteFrame, (_, frames) => got.push(frames!.map(frame => frame.name)));
  res().loadBinary('res/data/fight', (_, bytes) => got.push(bytes));
  res().loadRemote('http://faces/face?id=3', { ext: '.png' }, (_, frame: SpriteFrame | undefined) =>
    got.push(frame!.originalSize.width),
  );
  clock.runTimers();
  expect(got).toHaveLength(3);
  expect(got).toEqual(expect.arrayContaining([['panel', 'hud'], new Uint8Array([1, 2]), 5]));
});
