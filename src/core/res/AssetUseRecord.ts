import type { Asset } from '../../engine/assets/Asset';
import { drivers } from '../../engine/drivers';
import { RegisterClass } from '../base/RegisterClass';
import type { PoolObject } from '../pool/ObjectPool';

/** When an asset was last taken or given back. */
@RegisterClass('AssetUseRecord')
export class AssetUseRecord implements PoolObject {
  asset?: Asset;
  /** Milliseconds since 1970. */
  lastUse = 0;
  /** How long the asset stays when nobody holds it any more, in milliseconds. */
  delay = 0;

  init(asset: Asset, delay: number): void {
    this.asset = asset;
    this.delay = delay;
    this.touch();
  }

  touch(): void {
    this.lastUse = drivers.clock.now();
  }

  get isDue(): boolean {
    return drivers.clock.now() - this.lastUse > this.delay;
  }

  impl(): void {}

  recover(): void {
    this.asset = undefined;
    this.lastUse = 0;
    this.delay = 0;
  }
}
