import { UserCacheMgr } from '../../core/storage/UserCacheMgr';

const KEY = 'adFailures';

const count = () => UserCacheMgr.Ins.getGlobal<number[]>(KEY)?.[0] ?? 0;

export function countAdFailure(): void {
  UserCacheMgr.Ins.setGlobal(KEY, [count() + 1]);
}

/** This device has no adverts to show: it gets the rewards without them from now on. */
export const hasNoAds = () => count() >= $pf('AdFailLimit', 5);
