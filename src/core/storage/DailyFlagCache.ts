import { drivers } from '../../engine/drivers';
import { BaseManager } from '../base/BaseManager';
import { ClassUtil } from '../base/ClassUtil';
import { RegisterClass } from '../base/RegisterClass';
import { RegisterManager } from '../base/RegisterManager';
import { single } from '../base/single';
import { MemoryStorage } from './MemoryStorage';
import { UserCacheMgr } from './UserCacheMgr';

/** What the player has done today, by the device's calendar. */
@RegisterManager
@RegisterClass('DailyFlagCache')
export class DailyFlagCache extends BaseManager {
  static get Ins() {
    return single(DailyFlagCache);
  }

  /** At a login the flags are those of the new player before any other manager asks for one. */
  override priority = 1;
  private _cache = new MemoryStorage<string>();

  override onLogin(): void {
    this.loadCache();
  }

  override onLogout(): void {
    this.release();
  }

  override loadCache(): void {
    this._cache = UserCacheMgr.Ins.getData(storageKey()) ?? new MemoryStorage<string>();
  }

  override saveCache(): void {
    UserCacheMgr.Ins.setData(storageKey(), this._cache);
  }

  isMarkedToday(key: string): boolean {
    return this._cache.getItem(key) === today();
  }

  markToday(key: string): void {
    this._cache.setItem(key, today());
    this.saveCache();
  }
}

const storageKey = () => ClassUtil.getClassName(MemoryStorage);

/** The whole date: the day of the month alone would come back a month later. */
function today(): string {
  const now = new Date(drivers.clock.now());
  return [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('-');
}
