import { drivers } from '../../engine/drivers';
import { serialIdStorage } from '../base/SerialIdMgr';
import { single } from '../base/single';
import { Logger } from '../log/Logger';
import { CacheValue } from './CacheValue';
import { VoSerializer } from './VoSerializer';

/**
 * What the player's device keeps: for each player, for a player's day, or for everybody.
 * Without a player, the first two store nothing and have nothing.
 */
export class UserCacheMgr {
  static get Ins() {
    return single(UserCacheMgr);
  }

  /** A higher one forgets everything that devices keep. */
  keyVersion = 2;
  private _userId?: string;
  private dayText = '';

  login(userId: string | number | bigint): void {
    this._userId = String(userId);
  }

  logout(): void {
    this._userId = undefined;
  }

  /** The server's date, on which daily values depend. */
  setDayText(text: string): void {
    this.dayText = text;
  }

  getData<T = unknown>(key: string): T | undefined {
    return this._userId === undefined ? undefined : read<T>(this.userCacheKey(key));
  }

  setData(key: string, value: unknown): void {
    if (this._userId !== undefined) write(this.userCacheKey(key), value);
  }

  /** Numbers come back whole. */
  getValue<T extends number | string = number>(key: string): T | undefined {
    const { data, kind } = this.getData<CacheValue>(key) ?? new CacheValue();
    if (kind === 'number') return Math.trunc(Number(data)) as T;
    return kind === 'string' ? (data as T) : undefined;
  }

  setValue(key: string, value: number | string | null | undefined): void {
    if (value === null || value === undefined) return;
    const record = new CacheValue();
    record.data = String(value);
    record.kind = typeof value;
    this.setData(key, record);
  }

  removeData(key: string): void {
    if (this._userId !== undefined) drivers.storage.remove(this.userCacheKey(key));
  }

  hasData(key: string): boolean {
    return this._userId !== undefined && !!drivers.storage.get(this.userCacheKey(key));
  }

  getDaily<T = unknown>(key: string): T | undefined {
    return this._userId === undefined ? undefined : read<T>(this.dailyCacheKey(key));
  }

  setDaily(key: string, value: unknown): void {
    if (this._userId !== undefined) write(this.dailyCacheKey(key), value);
  }

  getGlobal<T = unknown>(key: string): T | undefined {
    return read<T>(this.globalCacheKey(key));
  }

  setGlobal(key: string, value: unknown): void {
    write(this.globalCacheKey(key), value);
  }

  /** Whether it will still be there when the game is next started. */
  isGlobalLasting(key: string): boolean {
    return drivers.storage.isLasting(this.globalCacheKey(key));
  }

  userCacheKey(key: string): string {
    return [this._userId, key, this.keyVersion].join('_');
  }

  dailyCacheKey(key: string): string {
    return [this._userId, this.dayText, key, this.keyVersion].join('_');
  }

  globalCacheKey(key: string): string {
    return [key, this.keyVersion].join('_');
  }
}

function read<T>(key: string): T | undefined {
  try {
    return VoSerializer.Ins.getVo<T>(drivers.storage.get(key));
  } catch (error) {
    Logger.error(`What is stored as ${key} can't be read`, error);
    return undefined;
  }
}

function write(key: string, value: unknown): void {
  if (value === null || value === undefined) return;
  const text = VoSerializer.Ins.toText(value);
  try {
    drivers.storage.set(key, text);
  } catch (error) {
    Logger.error(`${key} can't be stored`, error);
  }
}

serialIdStorage.load = name => UserCacheMgr.Ins.getData(name);
serialIdStorage.save = (name, record) => UserCacheMgr.Ins.setData(name, record);

Object.defineProperty(globalThis, '$UserCacheMgr', { configurable: true, get: () => UserCacheMgr.Ins });
