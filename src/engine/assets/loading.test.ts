import { afterEach, beforeEach, expect, test } from 'vitest';
import { Component } from '../Component';
import { Sprite } from '../components/Sprite';
import type { Done } from '../drivers';
import { engine } from '../Engine';
import { field } from '../fields';
import { clock, files } from '../headless/drivers';
import { instantiate } from '../instantiate';
import { asset, comp, node } from '../prefab';
import type { AnyClass } from '../registry';
import { setErrorReporter } from '../report';
import { Asset } from './Asset';
import { AudioClip } from './AudioClip';
import { assetCache } from './assetCache';
import { BufferAsset } from './BufferAsset';
import { assetSettings, type Bundle, getBundle, loadBundle, prepareBundle } from './Bundle';
import { BitmapFont, Font } from './Font';
import { loadAny, loadRemote } from './fileAssets';
import { JsonAsset } from './JsonAsset';
import { Material } from './Material';
import { Prefab } from './Prefab';
import { registerPrefabs } from './prefabSource';
import { SkeletonData } from './SkeletonData';
import { SpriteFrame } from './SpriteFrame';
import { TextAsset } from './TextAsset';
import { Texture } from './Texture';

let ui: Bundle;
let reported: string[];

beforeEach(() => {
  assetSettings.remoteServer = 'http://art';
  ui = get<Bundle>(done => loadBundle('ui', done));
  reported = [];
  setErrorReporter((error, where) => reported.push(`${where}: ${(error as Error).message}`));
  files.add({
    'panel.png': { width: 40, height: 20, borders: [1, 2, 3, 4] },
    'icon.png': { width: 8, height: 8 },
    'a.bin': new Uint8Array(1),
  });
});
afterEach(() => {
  expect(reported).toEqual([]);
});

/** Starts a load and lets it end. */
function get<T>(start: (done: Done<T>) => void): T {
  let answer: T | Error | undefined;
  start((error, result) => {
    answer = error ?? result;
  });
  expect(answer).toBeUndefined();
  clock.runTimers();
  if (answer instanceof Error) throw answer;
  return answer!;
}
const load = <T extends Asset>(path: string, type: AnyClass<T>) => get<T>(done => ui.load(path, type, done));

test('what is asked for twice is fetched once, and answers come after the call', () => {
  const answers: unknown[] = [];
  ui.load('panel', SpriteFrame, (_, frame) => answers.push(frame));
  ui.load('panel', SpriteFrame, (_, frame) => answers.push(frame));
  ui.load('panel', Texture, (_, texture) => answers.push(texture));
  expect(answers).toEqual([]);
  clock.runTimers();
  const frame = load('panel', SpriteFrame);
  expect(answers).toEqual([frame, frame, frame.texture]);
  expect(files.requests).toEqual(['http://art/assets/ui/panel.png']);
  expect(frame).toMatchObject({
    name: 'panel',
    refCount: 0,
    originalSize: { width: 40, height: 20 },
    borders: { left: 1, top: 2, right: 3, bottom: 4 },
  });
});

const puppet = {
  'hero/a.atlas': 'a.png\nsize: 8, 8\nbody\nbounds: 0, 0, 4, 4\n\nb.png\nsize: 8, 8\nhead\nbounds: 0, 0, 4, 4\n',
  'hero/a.png': { width: 8, height: 8 },
  'hero/b.png': { width: 8, height: 8 },
};
const puppetJson = { skeleton: { spine: '4.3.0' }, bones: [{ name: 'root' }], animations: { idle: {} } };
const fontText = (open = '', close = '', quote = '') =>
  [
    `info size=${quote}-20${quote}`,
    `char id=${quote}65${quote} x=1 width=${quote}9${quote} xadvance=${quote}10${quote}`,
  ]
    .map(line => open + line + close)
    .join('\n');

test.each<[type: AnyClass<Asset>, files: Record<string, object | string>, expected: object]>([
  [JsonAsset, { 'a.json': { rows: [1] } }, { json: { rows: [1] } }],
  [TextAsset, { 'a.txt': '你好' }, { text: '你好' }],
  [BufferAsset, { 'a.bin': new Uint8Array([1, 2]) }, { bytes: new Uint8Array([1, 2]) }],
  [Asset, { 'a.bin': new Uint8Array([1, 2]) }, { native: new Uint8Array([1, 2]) }],
  [AudioClip, { 'a.mp3': { duration: 3 } }, { duration: 3 }],
  [Font, { 'a.ttf': {} }, { family: expect.stringContaining('a.ttf') }],
  [BitmapFont, { 'a.fnt': fontText(), 'a.png': { width: 9, height: 9 } }, { size: 20, texture: { refCount: 1 } }],
  [BitmapFont, { 'a.fnt': fontText('<', '/>', '"'), 'a.png': { width: 9, height: 9 } }, { size: 20 }],
  [SkeletonData, { ...puppet, 'a.json': puppetJson }, { animationNames: ['idle'], textures: [{}, { refCount: 1 }] }],
  [Material, {}, { effect: 'a' }],
])('%o comes from its own files', (type, content, expected) => {
  files.add(content);
  const loaded = load('hero/a', type);
  expect(loaded).toBeInstanceOf(type);
  expect(loaded).toMatchObject(expected);
  expect(load('hero/a', type)).toBe(loaded);
  if (loaded instanceof BitmapFont) expect(loaded.width('AA', { fontSize: 40 })).toBe(40);
});

class Picture extends Component {
  @field frame?: SpriteFrame;
  @field others: SpriteFrame[] = [];
  @field cell?: Prefab;
}
const panel = () => asset(SpriteFrame, 'panel');
registerPrefabs({
  './mail/TestView.prefab.ts': {
    default: node(
      'TestView',
      comp(Picture, { frame: panel(), others: [panel(), asset(SpriteFrame, 'icon', 'icons')] }),
      node('list', comp(Picture, { cell: asset(Prefab, 'TestCell') })),
    ),
  },
  './mail/TestCell.prefab.ts': { default: node('TestCell', comp(Picture, { frame: panel() })) },
  './mail/GapView.prefab.ts': { default: node('GapView', comp(Picture, { frame: asset(SpriteFrame, 'gone') })) },
  './mail/SignView.prefab.ts': { default: node('SignView', comp(Sprite, { frame: asset(SpriteFrame, 'icon') })) },
  './mail/LoopView.prefab.ts': { default: node('LoopView', comp(Picture, { cell: asset(Prefab, 'LoopCell') })) },
  './mail/LoopCell.prefab.ts': { default: node('LoopCell', comp(Picture, { cell: asset(Prefab, 'LoopView') })) },
});

test('a prefab holds each of its assets once; with the last holder everything goes', () => {
  const prefab = load('prefab/mail/TestView', Prefab);
  const frame = load('panel', SpriteFrame);
  const icon = get<SpriteFrame>(done => getBundle('icons')!.load('icon', SpriteFrame, done));
  const cell = load('TestCell', Prefab);
  const all = [prefab, frame, frame.texture!, icon, cell];
  const counts = () => all.map(one => one.refCount);
  const root = instantiate(prefab.addRef());
  expect(root.getComponent(Picture)).toMatchObject({ frame, others: [frame, icon] });
  expect(root.find('list')!.getComponent(Picture)!.cell).toBe(cell);
  expect(counts()).toEqual([1, 2, 1, 1, 1]);
  prefab.decRef();
  expect(counts()).toEqual([0, 0, 0, 0, 0]);
  expect(all.every(one => one.isFreed)).toBe(true);
  expect(assetCache.count).toBe(0);
});

test('a frame that changes its texture lets the old one go', () => {
  const [old, fresh] = [Texture.fromImage({ width: 1, height: 1 }), Texture.fromImage({ width: 2, height: 2 })];
  const frame = new SpriteFrame(old);
  frame.setTexture(old);
  expect(old.refCount).toBe(1);
  frame.setTexture(fresh);
  expect([old.isFreed, fresh.refCount]).toEqual([true, 1]);
});

test('whoever waited gets a living asset, also when the one before freed it', () => {
  let second: Texture | undefined;
  ui.load('panel', Texture, (_, texture) => texture!.addRef().decRef());
  ui.load('panel', Texture, (_, texture) => (second = texture));
  clock.runTimers();
  expect(second!.isFreed).toBe(false);
  expect(load('panel', Texture)).toBe(second);
});

test('a callback that throws does not keep the answer from the others', () => {
  let heard = false;
  ui.load('panel', Texture, () => {
    throw new Error('mine');
  });
  ui.load('panel', Texture, () => (heard = true));
  clock.runTimers();
  expect(heard).toBe(true);
  expect(reported.splice(0)).toEqual(['http://art/assets/ui/panel.png: mine']);
});

test.each<[what: string, path: string, type: AnyClass<Asset>, error: RegExp]>([
  ['a missing file', 'gone', SpriteFrame, /ui\/gone\.png: not found/],
  ['a broken connection', 'cut', TextAsset, /ui\/cut\.txt: reset/],
  ['a damaged file', 'damaged', JsonAsset, /ui\/damaged\.json: .*JSON/],
  ['a skeleton without its picture', 'half', SkeletonData, /ui\/half\.png: not found/],
  ['a skeleton of another kind', 'odd', SkeletonData, /ui\/odd: /],
  ['a font without characters', 'blank', BitmapFont, /ui\/blank\.fnt: /],
  ['an unknown prefab', 'prefab/NoView', Prefab, /ui\/prefab\/NoView/],
])('%s gives an error that names it, and may be asked for again', (_, path, type, error) => {
  files.add({ 'damaged.json': '{"a":', 'half.json': puppetJson, 'half.atlas': 'half.png\nsize: 8, 8\n' });
  files.add({
    'odd.json': { slots: [{ name: 'arm', bone: 'none' }] },
    'odd.atlas': '',
    'blank.fnt': 'info size=3',
    'blank.png': {},
  });
  files.fail('cut.txt', 'reset');
  expect(() => load(path, type)).toThrow(error);
  const asked = files.requests.length;
  expect(() => load(path, type)).toThrow(error);
  if (type !== Prefab && path !== 'blank') expect(files.requests.length).toBeGreaterThan(asked);
});

test('a plate stands in for a missing picture; a cell that contains its own window is left out', () => {
  const { frame } = instantiate(load('GapView', Prefab)).getComponent(Picture)!;
  expect(frame).toMatchObject({ loaded: true, texture: { loaded: true }, borders: { left: 4 } });
  expect(reported.splice(0)).toEqual(['prefab GapView: http://art/assets/ui/gone.png: not found']);
  expect(load('LoopView', Prefab).dependsOn).toEqual([]);
  expect(reported.splice(0)).toEqual(['prefab LoopView: LoopCell contains itself']);
});

test('a picture that does not come keeps a window for four seconds, and takes its place when it is there', () => {
  const goOn = files.hold('icon.png');
  let prefab: Prefab | undefined;
  ui.load('SignView', Prefab, (_, loaded) => (prefab = loaded));
  clock.advance(3.9);
  expect(prefab).toBeUndefined();
  clock.advance(0.2);
  const [early, late] = [instantiate(prefab!.addRef()), instantiate(prefab!)];
  engine.root.addChild(early);
  clock.advance(0.1);
  expect([early.width, early.getComponent(Sprite)!.isEmpty]).toEqual([48, false]);
  goOn();
  clock.advance(0.1);
  engine.root.addChild(late);
  clock.advance(0.1);
  expect([early.width, late.width]).toEqual([8, 8]);
  prefab!.decRef();
  expect(assetCache.count).toBe(0);
});

test('a late picture in a cell does not cost the window its cell', () => {
  files.hold('panel.png');
  let list: Picture | undefined;
  ui.load('TestView', Prefab, (_, prefab) => {
    list = instantiate(prefab!).getChild('list')!.getComponent(Picture);
  });
  clock.advance(4.2);
  expect(list!.cell).toBeInstanceOf(Prefab);
});

test('screens can be tested without their art', () => {
  files.standIns = true;
  expect(load('gone', SpriteFrame).rect.width).toBeGreaterThan(0);
  expect(load('gone', AudioClip).duration).toBeGreaterThan(0);
  expect(load('gone', SkeletonData).runtime.findAnimation('idle')!.duration).toBe(1);
});

test('a version stays behind the extension', () => {
  files.add({ 'a.txt?v=2': 'new' });
  expect(load('a?v=2', TextAsset).text).toBe('new');
});

test('a list comes in the order in which it was asked for', () => {
  const release = files.hold('panel.png');
  let names: string[] | undefined;
  ui.load(['panel', 'icon'], SpriteFrame, (_, frames) => (names = frames!.map(frame => frame.name)));
  clock.runTimers();
  expect(names).toBeUndefined();
  release();
  clock.runTimers();
  expect(names).toEqual(['panel', 'icon']);
  expect(get<Texture[]>(done => ui.load([], Texture, done))).toEqual([]);
  expect(() => get<Texture[]>(done => ui.load(['icon', 'gone'], Texture, done))).toThrow('gone.png');
});

test('files by full address become assets by their extension, and their content is handed over', () => {
  files.add({ 'face?v=2': { width: 9, height: 9 }, 'a.atlas': 'text' });
  const seen: unknown[] = [];
  const [face, atlas] = get<Asset[]>(done =>
    loadAny(
      [{ url: 'http://cdn/face?v=2', ext: '.png' }, 'http://cdn/a.atlas'],
      {},
      (finished, total, file) => seen.push([finished, total, file.url, file.content]),
      done,
    ),
  );
  expect(face).toBeInstanceOf(Texture);
  expect(atlas).toMatchObject({ text: 'text', name: 'a' });
  expect(seen).toEqual([
    [1, 2, 'http://cdn/face?v=2', { width: 9, height: 9 }],
    [2, 2, 'http://cdn/a.atlas', 'text'],
  ]);
  expect(get(done => loadRemote('http://cdn/face?v=2', { ext: '.png' }, done))).toBe(face);
});

test('a list arrives, though its progress listener fails', () => {
  const broken = () => {
    throw new Error('bar');
  };
  expect(get<Asset[]>(done => loadAny(['http://art/a.bin'], {}, broken, done))).toHaveLength(1);
  expect(reported.splice(0)).toEqual(['load progress: bar']);
});

test('the bundle of our own code is there when the code is', async () => {
  let arrive = () => {};
  prepareBundle('scripts', () => new Promise<void>(resolve => (arrive = resolve)));
  let bundle: Bundle | undefined;
  loadBundle('scripts', (_, loaded) => (bundle = loaded));
  clock.runTimers();
  expect([bundle, getBundle('scripts')]).toEqual([undefined, undefined]);
  arrive();
  await Promise.resolve();
  clock.runTimers();
  expect(bundle).toBe(getBundle('scripts'));
  expect(bundle!.name).toBe('scripts');
});
