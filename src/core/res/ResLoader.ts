import { Asset } from '../../engine/assets/Asset';
import { AudioClip } from '../../engine/assets/AudioClip';
import { loadBundle } from '../../engine/assets/Bundle';
import { extensionOf } from '../../engine/assets/fileAssets';
import { JsonAsset } from '../../engine/assets/JsonAsset';
import { SpriteFrame } from '../../engine/assets/SpriteFrame';
import { TextAsset } from '../../engine/assets/TextAsset';
import { Texture } from '../../engine/assets/Texture';
import type { AnyClass } from '../../engine/registry';
import { reportError } from '../../engine/report';
import { single } from '../base/single';
import { TimerMgr } from '../time/TimerMgr';
import { AssetBytes } from './AssetBytes';

/** The lower one loads first. */
export enum ResType {
  Window = 0,
  Other = 1,
}

interface QueuedRes {
  path: string;
  priority: ResType;
  /** How many requests want it. */
  quote: number;
}

type Callback = (args: unknown[]) => void;

interface ResRequest {
  id: number;
  /** What it still waits for. */
  paths: string[];
  callback: Callback;
  args: unknown[];
}

/** By the path's extension; without one it is a picture. */
const types: Record<string, AnyClass<Asset>> = {
  '.json': JsonAsset,
  '.txt': TextAsset,
  '.bin': Asset,
  '.mp3': AudioClip,
};

/** Loads from the bundle "resources" and keeps everything until it is unloaded. A failed load counts as loaded. */
export class ResLoader {
  static get Ins() {
    return single(ResLoader);
  }

  private readonly resMap = new Map<string, Asset | undefined>();
  private readonly loading = new Set<string>();
  private requests: ResRequest[] = [];
  private queue: QueuedRes[] = [];
  private m_Id = 0;
  private maxLoads = 5;

  init(maxLoads = 5): void {
    this.maxLoads = maxLoads;
  }

  loadRes(path: string, callback: Callback, type?: ResType, arg?: unknown): number {
    return path ? this.request([path], callback, type, arg) : 0;
  }

  loadResList(paths: readonly string[], callback: Callback, type?: ResType, arg?: unknown): number {
    return paths.length ? this.request(paths, callback, type, arg) : 0;
  }

  /** The callback gets `args` as one array. Answers with an id, or with 0 when everything is there already. */
  request(paths: readonly string[], callback: Callback, type = ResType.Other, ...args: unknown[]): number {
    const missing = [...new Set(paths)].filter(path => !this.hasRes(path));
    if (!missing.length) {
      TimerMgr.Ins.callFew(callback, args);
      return 0;
    }
    for (const path of missing) if (!this.loading.has(path)) this.enqueue(path, type);
    const id = ++this.m_Id;
    this.requests.push({ id, paths: missing, callback, args });
    this.pump();
    return id;
  }

  /** What is already on its way still arrives and is kept. */
  cancelLoad(id: number): void {
    const request = this.requests.find(other => other.id === id);
    if (!request) return;
    this.requests = this.requests.filter(other => other !== request);
    for (const queued of this.queue) if (request.paths.includes(queued.path)) queued.quote--;
    this.queue = this.queue.filter(queued => queued.quote > 0);
  }

  hasRes(path: string): boolean {
    return this.resMap.has(path);
  }

  hasAll(paths?: readonly string[]): boolean {
    return !paths || paths.every(path => this.hasRes(path));
  }

  getRes(path: string): Asset | undefined {
    return this.resMap.get(path);
  }

  /** A new one each time. */
  getSpriteFrame(path: string): SpriteFrame | undefined {
    const texture = this.getRes(path);
    return texture instanceof Texture ? new SpriteFrame(texture) : undefined;
  }

  getBytes(path: string): Uint8Array | undefined {
    return AssetBytes.toBytes(this.getRes(path));
  }

  unload(pathOrAsset: string | Asset): void {
    for (const [path, asset] of this.resMap) {
      if (path !== pathOrAsset && asset !== pathOrAsset) continue;
      this.resMap.delete(path);
      asset?.decRef();
    }
  }

  private enqueue(path: string, priority: ResType): void {
    const queued = this.queue.find(other => other.path === path);
    if (queued) queued.quote++;
    else this.queue.push({ path, priority, quote: 1 });
    this.queue.sort((a, b) => a.priority - b.priority);
  }

  /** Starts one load, if there is room. */
  private pump(): void {
    const next = this.loading.size < this.maxLoads ? this.queue.shift() : undefined;
    if (!next) return;
    const { path } = next;
    this.loading.add(path);
    const extension = extensionOf(path);
    loadBundle('resources', (_, bundle) => {
      const file = extension ? path.slice(0, -extension.length) : path;
      if (bundle) bundle.load(file, types[extension] ?? Texture, (_error, asset) => this.onLoaded(path, asset));
      else this.onLoaded(path);
    });
  }

  /** The latest request is told first. */
  private onLoaded(path: string, asset?: Asset): void {
    this.loading.delete(path);
    this.resMap.set(path, asset?.addRef());
    for (const request of this.requests) request.paths = request.paths.filter(other => other !== path);
    const done = this.requests.filter(request => !request.paths.length);
    this.requests = this.requests.filter(request => !done.includes(request));
    for (const { callback, args } of done.reverse()) {
      try {
        callback(args);
      } catch (error) {
        reportError(error, path);
      }
    }
    this.pump();
  }
}
