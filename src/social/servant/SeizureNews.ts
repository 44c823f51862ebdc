import { Dictionary } from '../../core/collections/Dictionary';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { WorkEndReason } from './FriendPetEnum';
import type { WorkRecord } from './FriendPetMsg';

const STORAGE_KEY = 'FriendPetRobs';

const robKey = ({ role, endDt }: WorkRecord) => `${role?.roleId}_${endDt}`;

/** Of which servants that others took away the player has heard. The device keeps it. */
export class SeizureNews {
  private seen = new Dictionary<string, boolean>();

  load(): void {
    this.seen = UserCacheMgr.Ins.getData<Dictionary<string, boolean>>(STORAGE_KEY) ?? new Dictionary();
  }

  clear(): void {
    this.seen = new Dictionary();
  }

  note(records: readonly WorkRecord[]): void {
    const news = records.filter(record => record.reason === WorkEndReason.Rob).map(robKey);
    const unknown = news.filter(key => !this.seen.contains(key));
    for (const key of new Set(unknown)) this.seen.add(key, false);
    if (unknown.length) this.save();
  }

  get hasUnseen(): boolean {
    return this.seen.getValues().toArray().includes(false);
  }

  markSeen(): void {
    for (const key of this.seen.getKeys()) this.seen.add(key, true);
    this.save();
  }

  private save(): void {
    UserCacheMgr.Ins.setData(STORAGE_KEY, this.seen);
  }
}
