import type { Asset } from '../../engine/assets/Asset';

export class AssetBytes {
  /** The content of a file that was loaded as it is, such as a table package. Not a copy. */
  static toBytes(asset: Asset | null | undefined): Uint8Array | undefined {
    return asset?.native instanceof Uint8Array ? asset.native : undefined;
  }
}
