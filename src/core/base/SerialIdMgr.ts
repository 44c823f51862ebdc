import { port } from '../../engine/port';
import { Dictionary, type Key } from '../collections/Dictionary';
import { BaseManager } from './BaseManager';
import { RegisterClass } from './RegisterClass';
import { RegisterManager } from './RegisterManager';
import { single } from './single';

@RegisterClass('SerialIdEntry')
export class SerialIdEntry {
  Id: Key = '';
  Count = 0;
}

@RegisterClass('SerialIdRecord')
export class SerialIdRecord {
  IdStore = new Dictionary<Key, SerialIdEntry>();
}

/** Where the numbers outlive the session; the player's storage fills it. */
export const serialIdStorage = port({
  load: (_name: string): SerialIdRecord | undefined => undefined,
  save: (_name: string, _record: SerialIdRecord): void => {},
});

/** Numbers things for a player: 1, 2, 3 … for each key. Whoever asks also saves. */
@RegisterManager
@RegisterClass('SerialIdMgr')
export class SerialIdMgr extends BaseManager {
  static get Ins() {
    return single(SerialIdMgr);
  }

  private record?: SerialIdRecord;

  override loadCache(): void {
    this.record = serialIdStorage.load(this.className) ?? new SerialIdRecord();
  }

  override saveCache(): void {
    if (this.record) serialIdStorage.save(this.className, this.record);
  }

  getId(key: Key): number {
    if (!this.record) this.loadCache();
    const ids = this.record!.IdStore;
    let entry = ids.getByKey(key);
    if (!entry) {
      entry = new SerialIdEntry();
      entry.Id = key;
      ids.add(key, entry);
    }
    return ++entry.Count;
  }

  override onLogout(): void {
    this.record = undefined;
  }
}
