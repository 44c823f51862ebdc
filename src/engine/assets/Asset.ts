import { assetCache } from './assetCache';

let created = 0;

/**
 * Something loaded, with an exact count of its holders. It is freed when the count falls to 0;
 * one that nobody has held yet stays. Game code may hang own fields on it.
 */
export class Asset {
  /** The key in the asset cache. */
  _uuid = `a${++created}`;
  name = '';
  loaded = true;
  /** Where it came from, and the content it was made from. */
  nativeUrl = '';
  native?: unknown;
  /** -1 once it is freed. */
  private count = 0;
  private readonly dependencies: Asset[] = [];

  get refCount(): number {
    return Math.max(0, this.count);
  }

  get isFreed(): boolean {
    return this.count < 0;
  }

  addRef(): this {
    if (!this.isFreed) this.count++;
    return this;
  }

  decRef(): this {
    if (this.count > 0 && --this.count === 0) this.destroy();
    return this;
  }

  /** Held as long as this asset lives. */
  dependOn(...assets: Asset[]): void {
    for (const asset of assets) {
      if (!this.dependencies.includes(asset)) this.dependencies.push(asset.addRef());
    }
  }

  /** Gives back what `dependOn` took. */
  letGo(asset: Asset): void {
    const at = this.dependencies.indexOf(asset);
    if (at >= 0) this.dependencies.splice(at, 1)[0]!.decRef();
  }

  get dependsOn(): readonly Asset[] {
    return this.dependencies;
  }

  /** Frees it at once, whoever still holds it. */
  destroy(): void {
    if (this.isFreed) return;
    this.count = -1;
    if (assetCache.get(this._uuid) === this) assetCache.remove(this._uuid);
    for (const asset of this.dependencies.splice(0)) asset.decRef();
    this.onFree();
  }

  /** Lets go of what the asset holds outside the cache, such as memory of the graphics card. */
  protected onFree(): void {}
}
