import type { Node } from '../Node';
import { type AssetRef, buildPrefab, type PrefabNode } from '../prefab';
import { Asset } from './Asset';

/** A node tree that can be made again and again. Its instances hold no references of their own. */
export class Prefab extends Asset {
  /** What its fields name, loaded with it. */
  private readonly assets = new Map<AssetRef<Asset>, Asset>();

  constructor(public data: PrefabNode) {
    super();
    this.name = data.name;
  }

  link(ref: AssetRef<Asset>, asset: Asset): void {
    this.assets.set(ref, asset);
    this.dependOn(asset);
  }

  build(): Node {
    return buildPrefab(this.data, ref => this.assets.get(ref));
  }
}
