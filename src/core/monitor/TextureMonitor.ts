import type { Asset } from '../../engine/assets/Asset';
import { assetCache } from '../../engine/assets/assetCache';
import { Texture } from '../../engine/assets/Texture';
import { drivers, type TimerId } from '../../engine/drivers';
import { RegisterClass } from '../base/RegisterClass';
import { single } from '../base/single';
import { List } from '../collections/List';
import { Logger } from '../log/Logger';
import { memoryOf } from './memoryOf';

export interface MemoryReport {
  size: number;
  /** One line for the debug view. */
  tip: string;
}

interface Reporter {
  report(): MemoryReport;
}

const WATCH_MS = 10_000;

/** Knows who holds much memory. Its answers are read by debug views only. */
@RegisterClass('TextureMonitor')
export class TextureMonitor {
  static get Ins() {
    return single(TextureMonitor);
  }

  private tracked = new List<Reporter>();
  private readonly snapshots = new Map<string, { asset: Asset; refCount: number }>();
  private readonly marks = new Map<string, unknown>();
  private interval?: TimerId;

  /** Forgets who is tracked. */
  init(): void {
    this.tracked = new List();
  }

  /** For good: pools and caches live as long as the game. */
  register(holder: Reporter): void {
    this.tracked.add(holder);
  }

  reports(): MemoryReport[] {
    return this.tracked.map(holder => holder.report()).toArray();
  }

  /** Logs the reports every ten seconds. */
  startWatch(): void {
    this.interval ??= drivers.clock.setInterval(() => {
      for (const { tip } of this.reports()) Logger.log(tip);
    }, WATCH_MS);
  }

  /** Remembers every asset with its number of holders. */
  snapshot(): void {
    this.snapshots.clear();
    assetCache.forEach((asset, uuid) => {
      this.snapshots.set(uuid, { asset, refCount: asset.refCount });
    });
  }

  /** One line for each asset that came since the snapshot; with mode 1 also for those that went or changed holders. */
  diff(mode = 0): string[] {
    const lines: string[] = [];
    if (mode === 1) {
      for (const [uuid, { asset, refCount }] of this.snapshots) {
        if (!assetCache.has(uuid)) lines.push(`- ${asset.name}`);
        else if (asset.refCount !== refCount) lines.push(`* ${asset.name} ${refCount} > ${asset.refCount}`);
      }
    }
    assetCache.forEach((asset, uuid) => {
      if (!this.snapshots.has(uuid)) lines.push(`+ ${asset.name} ${this.formatKB(memoryOf(asset))}`);
    });
    return lines;
  }

  /** Loaded textures and their pixels' memory. */
  sumTextures(): { count: number; bytes: number } {
    const textures = new Set<Asset>();
    assetCache.forEach(asset => {
      for (const used of [asset, ...asset.dependsOn]) if (used instanceof Texture && used.loaded) textures.add(used);
    });
    let bytes = 0;
    for (const texture of textures) bytes += memoryOf(texture);
    return { count: textures.size, bytes };
  }

  formatKB(bytes: number): string {
    return `${Math.floor(bytes / 1.024) / 1000}KB`;
  }

  mark(name: string, value: unknown): void {
    this.marks.set(name, value);
  }

  unmark(name: string): void {
    this.marks.delete(name);
  }
}
