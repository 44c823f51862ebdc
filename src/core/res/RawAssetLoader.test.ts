/*
 * Drives the loader from the request through the index, the address and the parsers to the asset
 * cache, with headless files and a clock that the tests run by hand. `load` makes a request, runs
 * the timers and returns the answer; `loadMap` does the same for requests that are answered with
 * several files. Files are added under their bare names, while the loader asks for them by full
 * address and caches them under the name the request used.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { Asset } from '../../engine/assets/Asset';
import { assetCache } from '../../engine/assets/assetCache';
import { assetSettings, loadBundle } from '../../engine/assets/Bundle';
import { SkeletonData } from '../../engine/assets/SkeletonData';
import { SpriteAtlas } from '../../engine/assets/SpriteAtlas';
import { Texture } from '../../engine/assets/Texture';
import { clock, files } from '../../engine/headless/drivers';
import { setErrorReporter } from '../../engine/report';
import { type DbAtlas, DbSkeletonData } from './parsers/dragonBones';
import type { TiledMap } from './parsers/TmxParser';
import { parseXml } from './parsers/xml';
import { RawAssetLoader, type RawAssets, type RawItems } from './RawAssetLoader';

const raw = () => RawAssetLoader.Ins;

beforeEach(() => {
  // `init` takes this server when it is given no root, so it has to be set before a test calls it.
  assetSettings.remoteServer = 'http://art';
  // The index request stays unanswered unless a test puts its own function here.
  globalThis.$postUrlBin = () => {};
});

function load(items: RawItems): Asset | RawAssets | undefined {
  let answer: Asset | RawAssets | undefined;
  raw().load(items, (error, loaded) => {
    if (error) throw error;
    answer = loaded;
  });
  // The answer must not arrive before the timers run, not even when the file is already cached.
  expect(answer).toBeUndefined();
  clock.runTimers();
  return answer;
}
const loadMap = (items: RawItems) => (load(items) as RawAssets).map;

test('the index gives the names under which the files lie, and they are known by their own', () => {
  let asked = '';
  globalThis.$postUrlBin = (address, onText) => {
    asked = address;
    onText('{"shuzhi/gold.png":"shuzhi/gold.3f2a.png"}');
  };
  raw().init(undefined, undefined, 'names.json');
  // Only the first `init` counts, so this server must not appear among the requested addresses
  // below.
  raw().init('http://other');
  files.add({ 'gold.3f2a.png': { width: 8, height: 8 }, 'cup.png': {} });
  const gold = load('shuzhi/gold.png');
  // The cache knows the picture by the name asked for, not by the versioned one, and the second
  // load adds no entry.
  expect([load('shuzhi/gold.png'), assetCache.get('shuzhi/gold.png'), assetCache.count]).toEqual([gold, gold, 1]);
  expect(loadMap(['shuzhi/gold.png', 'cup.png'])).toEqual({ 'shuzhi/gold.png': gold, 'cup.png': expect.any(Texture) });
  // The gold picture was loaded three times but requested once; the cup has no index entry and
  // keeps its own name.
  expect([asked, ...files.requests]).toEqual([
    'http://art/names.json',
    'http://art/ext-res/shuzhi/gold.3f2a.png',
    'http://art/ext-res/cup.png',
  ]);
  // Frees the cup's picture, so only the gold one remains in the cache.
  raw().release(['cup.png']);
  expect(assetCache.count).toBe(1);
});

test('without a readable index the files are asked for by their own names', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // This answer is not an index, so the loader keeps its empty one and falls back to plain names.
  globalThis.$postUrlBin = (_, onText) => onText('<html>');
  raw().init();
  expect(raw().resolveUrl({ url: 'constructor.png' })).toBe('http://art/ext-res/constructor.png');
});

const skeleton = { skeleton: { spine: '4.3.0' }, bones: [{ name: 'root' }], animations: { idle: {} } };

test('a skeleton is built from its files, once', () => {
  files.add({ 'fox.json': skeleton, 'fox.atlas': 'fox.png\nsize: 8, 8\n', 'fox.png': { width: 8, height: 8 } });
  const fox = { url: 'pet/fox', parserKind: 'spine' };
  // The url has no extension, so the parser names the files: data, atlas and picture.
  const { 'pet/fox.json': data, 'pet/fox.png': picture } = loadMap(fox);
  expect(data).toBeInstanceOf(SkeletonData);
  expect(data).toMatchObject({ _uuid: 'pet/fox.json', animationNames: ['idle'], textures: [picture] });
  // A parsed object replaces the raw file in the cache and is remembered, so the second load does
  // not build it again.
  expect(loadMap(fox)['pet/fox.json']).toBe(data);
  // `ext` replaces the extension of the data file only, and `deps` follow the parser's own files.
  expect(
    raw()
      .expand({ ...fox, ext: '.skel', deps: ['a.png'] })
      .map(file => file.rawUrl),
  ).toEqual(['pet/fox.skel', 'pet/fox.atlas', 'pet/fox.png', 'a.png']);
});

test('without its picture, or from a damaged file, nothing is built', () => {
  const report = vi.fn();
  setErrorReporter(report);
  files.add({ 'fox.json': skeleton, 'odd.json': { slots: [{ name: 'arm', bone: 'none' }] }, 'odd.png': {} });
  // With an extension the url stands for this one file, so no picture is loaded with it. The
  // parser then returns nothing, which is not reported as an error.
  expect(load({ url: 'fox.json', parserKind: 'spine' })).toBeUndefined();
  expect(report).not.toHaveBeenCalled();
  // Here the picture is present, but the slot names a bone that does not exist. The loader catches
  // the error, reports it with the file's name and leaves this entry undefined.
  expect(loadMap([{ url: 'odd.json', parserKind: 'spine' }, 'odd.png'])['odd.json']).toBeUndefined();
  expect(report).toHaveBeenCalledWith(expect.any(Error), 'odd.json');
});

/**
 * Wraps one frame in a small sheet. The frame is called `coin.png` here, but the atlas gives it as
 * `coin`.
 */
const sheet = (format: number, frame: string) => `<?xml version="1.0"?>
  <!DOCTYPE plist PUBLIC "-//Apple Computer//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
  <plist version="1.0"><dict>
    <key>frames</key><dict><key>coin.png</key><dict>${frame}</dict></dict>
    <key>metadata</key><dict><key>format</key><integer>${format}</integer></dict>
  </dict></plist>`;
const string = (key: string, value: string) => `<key>${key}</key><string>${value}</string>`;

// The three formats write the same frame with different keys and notations, so one expectation
// serves them all; only the rotation differs.
test.each<[format: number, frame: string, rotated: boolean]>([
  [
    0,
    Object.entries({ x: 1, y: 2, width: 3, height: 4, originalWidth: 9, originalHeight: 8, offsetX: -1, offsetY: 0.5 })
      .map(([key, value]) => `<key>${key}</key><real>${value}</real>`)
      .join(''),
    false,
  ],
  [
    2,
    `${string('frame', '{{1,2},{3,4}}')}${string('sourceSize', '{9,8}')}${string('offset', '{-1,0.5}')}<key>rotated</key><true/>`,
    true,
  ],
  [
    3,
    `${string('textureRect', '{{1,2},{3,4}}')}${string('spriteSourceSize', '{9,8}')}${string('spriteOffset', '{-1,0.5}')}<key>textureRotated</key><false/>`,
    false,
  ],
])('a sprite sheet of format %i', (format, frame, rotated) => {
  files.add({ 'coins.plist': sheet(format, frame), 'coins.png': { width: 64, height: 64 } });
  const atlas = loadMap({ url: 'ui/coins', parserKind: 'plist' })['ui/coins.plist'] as SpriteAtlas;
  expect(atlas.get('coin')).toMatchObject({
    rect: { x: 1, y: 2, width: 3, height: 4 },
    originalSize: { width: 9, height: 8 },
    offset: { x: -1, y: 0.5 },
    rotated,
    texture: { width: 64 },
  });
});

test('a damaged sheet is refused at once', () => {
  // In turn: tags that are never completed, elements left open, a closing tag that does not match,
  // and no content at all.
  for (const text of ['<a'.repeat(4000), '<plist><dict>', '<plist></dict>', '']) expect(() => parseXml(text)).toThrow();
});

test('a bundle gives a sprite sheet by its path, and frees its picture with it', () => {
  files.add({ 'coins.plist': sheet(2, string('frame', '{{1,2},{3,4}}')), 'coins.png': { width: 64, height: 64 } });
  let atlas: SpriteAtlas | undefined;
  // Both callbacks wait for the clock, so `atlas` is set only after the timers have run.
  loadBundle('ui', (_, ui) =>
    ui!.load('sheets/coins', SpriteAtlas, (error, loaded) => {
      expect(error).toBeUndefined();
      atlas = loaded;
    }),
  );
  clock.runTimers();
  const { texture } = atlas!.get('coin')!;
  // The single reference is the atlas holding its picture.
  expect([texture!.width, texture!.refCount]).toEqual([64, 1]);
  // Taking and dropping one reference brings the atlas back to zero, which frees it, then its
  // picture, and empties the cache.
  atlas!.addRef().decRef();
  expect([texture!.isFreed, assetCache.count]).toEqual([true, 0]);
});

test('a sheet may cut its pictures into triangles', () => {
  // Corners are written as x y pairs and read into separate lists: `0 0 4 0 4 3` becomes x 0, 4, 4
  // and y 0, 0, 3.
  const shape = `${string('triangles', '0 1 2')}${string('vertices', '0 0 4 0 4 3')}${string('verticesUV', '1 2 5 2 5 5')}`;
  files.add({ 'coins.plist': sheet(3, shape), 'coins.png': {} });
  const atlas = loadMap({ url: 'coins', parserKind: 'plist' })['coins.plist'] as SpriteAtlas;
  expect(atlas.get('coin')!.vertices).toEqual({
    triangles: [0, 1, 2],
    x: [0, 4, 4],
    y: [0, 0, 3],
    u: [1, 5, 5],
    v: [2, 2, 5],
  });
});

test('the other kinds of skeletons, and tile maps', () => {
  // From the url `fox` the parser derives the `_ske` and `_tex` names.
  files.add({ 'fox_ske.json': { name: 'fox' }, 'fox_tex.json': { width: 8 }, 'fox_tex.png': {} });
  const fox = loadMap({ url: 'fox', parserKind: 'dragonbones' });
  expect(fox['fox_ske.json']).toBeInstanceOf(DbSkeletonData);
  expect(fox['fox_ske.json']).toMatchObject({ json: { name: 'fox' }, text: '{"name":"fox"}' });
  expect(fox['fox_tex.json'] as DbAtlas).toMatchObject({ json: { width: 8 }, texture: fox['fox_tex.png'] });

  // The map refers to pictures in three ways: through a tileset file, directly in a tileset, and
  // in an image layer. The picture inside the XML comment must not be picked up, and `&amp;` must
  // be decoded.
  files.add({
    'town.tmx':
      '<map><tileset source="sea.tsx"/><tileset><image source="a&amp;b.png"/></tileset><imagelayer><image source="sky.png"/></imagelayer></map>',
    'sea.tsx': "<tileset name='sea'><!-- <image source='old.png'/> --><image source='sea.png'/></tileset>",
    'sea.png': {},
    'sky.png': {},
  });
  // `a&b.png` is left out, so its name is listed below without a texture: two names, but one entry
  // in `textures`.
  const deps = ['map/sea.tsx', 'map/sea.png', 'map/sky.png'];
  const town = loadMap([{ url: 'map/town.tmx', parserKind: 'tmx', deps }]);
  expect(town['map/town.tmx'] as TiledMap).toMatchObject({
    tsxNames: ['sea.tsx'],
    tsxAssets: [town['map/sea.tsx']],
    textureNames: ['sea.png', 'a&b.png'],
    textures: [town['map/sea.png']],
    imageLayerTextures: [town['map/sky.png']],
  });
});
