import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { Asset } from '../../engine/assets/Asset';
import type { JsonAsset } from '../../engine/assets/JsonAsset';
import { HeldAsset } from '../../ui/widgets/HeldAsset';
import { readTimelines, unpackVo } from './readVo';
import type { Timeline, Timelines } from './VoAssetLoader';

/** The timelines of the stories. Whoever tells them loads the file and hands it over. */
@RegisterClass('StoryDataLoader')
export class StoryDataLoader {
  static get Ins() {
    return single(StoryDataLoader);
  }

  private path = '';
  private data?: Timelines;
  private readonly held = new HeldAsset<Asset>();

  /** A packed file, as the game's makers write it. */
  loadBinary(path: string, asset: Asset): void {
    this.read(path, asset, unpackVo<Timelines>);
  }

  loadJson(path: string, asset: JsonAsset): void {
    this.read(path, asset, readTimelines);
  }

  get(key: string): Timeline | undefined {
    return this.data?.getByKey(key) ?? undefined;
  }

  clear(): void {
    this.path = '';
    this.data = undefined;
    this.held.set(undefined);
  }

  private read<T extends Asset>(path: string, asset: T, reader: (asset: T) => Timelines): void {
    if (path === this.path) return;
    this.data = reader(asset);
    this.path = path;
    this.held.set(asset);
  }
}
