import type { Asset } from '../../engine/assets/Asset';
import { assetCache } from '../../engine/assets/assetCache';
import { assetSettings } from '../../engine/assets/Bundle';
import { extensionOf, type FileOptions, loadAny, makeAsset } from '../../engine/assets/fileAssets';
import type { Done } from '../../engine/drivers';
import { port } from '../../engine/port';
import { reportError } from '../../engine/report';
import { single } from '../base/single';
import { remoteFiles } from '../settings';
import { freshAddress } from './freshAddress';
import { DbAtlasParser, DbSkeletonParser } from './parsers/dragonBones';
import { PlistAtlasParser } from './parsers/PlistAtlasParser';
import type { RawAssetParser } from './parsers/RawAssetParser';
import { SpineParser } from './parsers/SpineParser';
import { TmxParser } from './parsers/TmxParser';
import { readRawAssetIndex } from './rawAssetIndex';
import '../globals';

/** One file, or with a parser all the files that make up its object. */
export interface RawItem {
  /** Without an extension the parser names the files. */
  url: string;
  /** Overrides the url's own extension. */
  ext?: string;
  parserKind?: string;
  /** Further files that are loaded with it. */
  deps?: readonly string[];
  root?: string;
  baseDir?: string;
}

export type RawItems = string | RawItem | readonly (string | RawItem)[];

/** `rawUrl` is the name by which the game asks and the cache knows it, `url` where it lies. */
interface RawFile extends RawItem {
  rawUrl: string;
}

/** The answer to a request for several files, by the names they were asked for. */
export interface RawAssets {
  isMulti: true;
  map: Record<string, Asset | undefined>;
}

type Progress = Parameters<typeof loadAny>[2];

/** Filled by the host configuration. */
export const rawAssetHost = port({
  /** In front of every address, for developers who try out their own files. */
  prefix: '',
  /** Another server for what `ResMgr` loads. */
  root: '',
});

/** Loads single files that stand outside the bundles. An index gives their versioned names. */
export class RawAssetLoader {
  static get Ins() {
    return single(RawAssetLoader);
  }

  private index: ReadonlyMap<string, string> = new Map();
  private readonly parsers = new Map<string, RawAssetParser>();
  private readonly parsed = new WeakSet<Asset>();
  private root = '';
  private baseDir: string = remoteFiles.folder;
  private _inited = false;

  constructor() {
    const parsers = [DbSkeletonParser, DbAtlasParser, PlistAtlasParser, SpineParser, TmxParser];
    for (const parser of parsers) this.registerParser(new parser());
  }

  /** Only the first call counts. Until the index has arrived, and if it never does, names are used as they are. */
  init(root?: string, baseDir?: string, indexName?: string): void {
    if (this._inited) return;
    this._inited = true;
    this.root = root || assetSettings.remoteServer;
    this.baseDir = baseDir || remoteFiles.folder;
    readRawAssetIndex(indexName || remoteFiles.index, index => {
      this.index = index;
    });
  }

  registerParser(parser: RawAssetParser): void {
    if (this.parsers.has(parser.kind)) return;
    parser.loader = this;
    this.parsers.set(parser.kind, parser);
  }

  /** Answers with the asset of a single file, or with `RawAssets`. */
  load(items: RawItems, done: Done<Asset | RawAssets>, onProgress?: Progress, options?: FileOptions): void {
    const files = this.expand(items).map(file => ({ ...file, url: addressOf(file.url) }));
    const finish = (error?: Error) => done(error, error ? undefined : collect(files, file => this.parse(file)));
    this.ccload(files, finish, onProgress, options);
  }

  /** Loads what is not there yet, and parses nothing. */
  ccload(
    files: readonly RawFile[],
    done: Done<Asset | RawAssets>,
    onProgress?: Progress,
    options: FileOptions = {},
  ): void {
    const missing = files.filter(file => !this.get(file.rawUrl));
    loadAny(missing, options, onProgress, (error, loaded) => {
      if (!loaded) {
        done(error);
        return;
      }
      missing.forEach((file, i) => {
        this.keep(file, loaded[i]!);
      });
      const find = (file: RawFile) => this.get(file.rawUrl);
      // What was there at first may have been freed meanwhile.
      if (files.every(find)) done(undefined, collect(files, find));
      else this.ccload(files, done, onProgress, options);
    });
  }

  get(key: string): Asset | undefined {
    return assetCache.get(key);
  }

  cache(key: string, asset: Asset): void {
    asset._uuid = key;
    assetCache.add(key, asset);
  }

  /** Forgets it, but does not free it. */
  unCache(key: string): void {
    assetCache.remove(key);
  }

  /** Frees them at once, whoever still holds them. */
  release(items: RawItems): void {
    for (const { rawUrl } of this.expand(items)) this.get(rawUrl)?.destroy();
  }

  releaseAsset(asset: Asset): void {
    asset.destroy();
  }

  resolveUrl({ url, root, baseDir }: RawItem): string {
    return [root || this.root, baseDir || this.baseDir, this.index.get(url) ?? url].filter(Boolean).join('/');
  }

  expand(items: RawItems): RawFile[] {
    const files = [items].flat().flatMap(one => {
      const item: RawItem = typeof one === 'string' ? { url: one } : one;
      const { root, baseDir, deps = [] } = item;
      const own = extensionOf(item.url) ? [item] : (this.parserOf(item)?.expandItem?.(item) ?? []);
      return [...own.map(file => ({ root, baseDir, ...file })), ...deps.map((url): RawItem => ({ url }))];
    });
    return files.map(file => ({ ...file, rawUrl: file.url, url: this.resolveUrl(file) }));
  }

  private parserOf({ parserKind = '' }: RawItem): RawAssetParser | undefined {
    return this.parsers.get(parserKind);
  }

  /** The same file may be known by two names, so each name gets an asset of its own. */
  private keep(file: RawFile, loaded: Asset): void {
    if (this.get(file.rawUrl)) return;
    assetCache.remove(loaded._uuid);
    this.cache(file.rawUrl, makeAsset(loaded.native, file.url, file.ext));
  }

  private parse(file: RawFile): Asset | undefined {
    const asset = this.get(file.rawUrl);
    const parser = this.parserOf(file);
    if (!asset || !parser || this.parsed.has(asset)) return asset;
    try {
      const object = parser.parse(file.rawUrl, asset);
      if (!object) return undefined;
      this.cache(file.rawUrl, object);
      this.parsed.add(object);
      return object;
    } catch (error) {
      reportError(error, file.rawUrl);
      return undefined;
    }
  }
}

function collect(files: readonly RawFile[], read: (file: RawFile) => Asset | undefined): Asset | RawAssets | undefined {
  if (files.length === 1) return read(files[0]!);
  return { isMulti: true, map: Object.fromEntries(files.map(file => [file.rawUrl, read(file)])) };
}

function addressOf(url: string): string {
  const address = freshAddress(rawAssetHost.prefix + url);
  return $isNative ? `assets/${address}` : address;
}
