import type { Asset } from '../../engine/assets/Asset';
import { assetCache } from '../../engine/assets/assetCache';
import { memoryOf } from '../monitor/memoryOf';
import type { MemoryReport } from '../monitor/TextureMonitor';
import { PoolMgr } from '../pool/PoolMgr';
import { AssetUseRecord } from './AssetUseRecord';

/** Holds each asset with one reference, and frees it some time after all other holders have gone. */
export class TrackedAssets {
  /** In the order in which they came. */
  private readonly records = new Map<Asset, AssetUseRecord>();

  /** `delay` in milliseconds. */
  add(asset: Asset, delay: number): void {
    if (this.records.has(asset)) return;
    const record = PoolMgr.Ins.impl(AssetUseRecord);
    record.init(asset, delay);
    this.records.set(asset, record);
    asset.addRef();
  }

  touch(asset: Asset): void {
    this.records.get(asset)?.touch();
  }

  /** The latest first: what was built from others lets them go in the same round. */
  release(atOnce = false): void {
    for (const [asset, record] of [...this.records].reverse()) {
      const isUnused = asset.refCount === 1 && (atOnce || record.isDue);
      if (!isUnused && !asset.isFreed) continue;
      this.records.delete(asset);
      PoolMgr.Ins.recover(record);
      asset.decRef();
    }
  }

  /** All that is in memory, with the part that has no holder; then the same for what is held here. */
  report(): MemoryReport {
    const all: Asset[] = [];
    assetCache.forEach(asset => void all.push(asset));
    const tracked = [...this.records.keys()];
    const total = sumBytes(all);
    const loose = megabytes(sumBytes(all.filter(asset => asset.refCount <= 0)));
    const idle = megabytes(sumBytes(tracked.filter(asset => asset.refCount === 1)));
    const held = megabytes(sumBytes(tracked));
    const tip = `总资源：${loose}MB/${megabytes(total)}MB（${all.length}个） 待释放：${idle}MB/${held}MB（${tracked.length}个）`;
    return { size: total, tip };
  }
}

function sumBytes(assets: readonly Asset[]): number {
  return assets.reduce((sum, asset) => sum + memoryOf(asset), 0);
}

const megabytes = (bytes: number) => Math.floor((bytes / 1048576) * 1000) / 1000;
