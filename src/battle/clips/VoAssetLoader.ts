import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import type { Dictionary } from '../../core/collections/Dictionary';
import { List } from '../../core/collections/List';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { Logger } from '../../core/log/Logger';
import { ResMgr } from '../../core/res/ResMgr';
import { Asset } from '../../engine/assets/Asset';
import { JsonAsset } from '../../engine/assets/JsonAsset';
import type { AnyClass } from '../../engine/registry';
import type { ClipDataNode } from '../../ui/clips/data/ClipDataNode';
import { HeldAsset } from '../../ui/widgets/HeldAsset';
import { AssetLoadedEvent } from './AssetLoadedEvent';
import { readTimelines, unpackVo } from './readVo';

/** One timeline. */
export interface Timeline {
  Node: ClipDataNode;
}

/** By the skill's or stage's id. */
export type Timelines = Dictionary<string, Timeline>;

/** Takes the place of the first "data" in the path of a packed file. */
const JSON_FOLDER = 'timeline';

/**
 * The timelines by which skills and stages are shown, from one file at a time: `get('9001001')`. Each load ends with
 * `AssetLoadedEvent.Loaded`; that of the file which is there already, at once.
 */
@RegisterClass('VoAssetLoader')
export class VoAssetLoader extends EventDispatcher {
  static get Ins() {
    return single(VoAssetLoader);
  }

  private path = '';
  private loadId = 0;
  private store?: Timelines;
  private commonStore?: Timelines;
  private readonly held = new HeldAsset<Asset>();

  /** A packed file, as the game's makers write it. */
  loadBinary(path: string): void {
    this.load(path, Asset, storeOf);
  }

  loadJson(path: string): void {
    this.load(path.replace('data', JSON_FOLDER), JsonAsset, readTimelines);
  }

  /** A second file, which stays. */
  loadCommon(path: string): void {
    ResMgr.resInstance.load(path, Asset, (_error, asset) => {
      if (asset) this.commonStore = storeOf(asset);
    });
  }

  get isLoaded(): boolean {
    return this.store !== undefined;
  }

  /** Without its node, which a packed file that is newer than the game may have, a timeline is none. */
  get(key: string): Timeline | undefined {
    const found = this.store?.getByKey(key) ?? this.commonStore?.getByKey(key);
    return found?.Node && found;
  }

  /** The paths of all that the timeline shows. */
  getChildren(key: string): List<string> {
    const paths: string[] = [];
    this.get(key)?.Node.collectResources(paths);
    return new List(...paths);
  }

  clear(): void {
    ResMgr.resInstance.cancelLoad(this.loadId);
    this.loadId = 0;
    this.path = '';
    this.store = undefined;
    this.held.set(undefined);
  }

  private load<T extends Asset>(path: string, type: AnyClass<T>, read: (asset: T) => Timelines): void {
    if (path === this.path) {
      if (this.store) this.emit(AssetLoadedEvent.Loaded);
      return;
    }
    ResMgr.resInstance.cancelLoad(this.loadId);
    this.path = path;
    this.store = undefined;
    this.loadId = ResMgr.resInstance.load(path, type, (failure, asset) => {
      this.loadId = 0;
      let error = failure;
      try {
        if (asset) this.store = read(asset);
      } catch (broken) {
        error = broken as Error;
      }
      if (this.store) this.held.set(asset);
      else {
        Logger.error('There are no timelines', path, error?.message);
        this.path = ''; // the next one who asks tries again
      }
      this.emit(AssetLoadedEvent.Loaded, error);
    });
  }
}

function storeOf(asset: Asset): Timelines {
  return unpackVo<{ Store: Timelines }>(asset).Store;
}
