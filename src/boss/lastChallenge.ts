import { readJson } from '../core/base/readJson';
import { UserCacheMgr } from '../core/storage/UserCacheMgr';
import { ServerClock } from '../core/time/ServerClock';
import { TimeMgr } from '../core/time/TimeMgr';

/** What the answer to a challenge says as JSON. */
interface Strike {
  battleUuid: string;
}

export const battleIn = (key: string): string => readJson<Strike>(key, 'The battle against a boss')?.battleUuid ?? '';

/** The world boss and the calamity keep it together. */
const KEY = 'lastBossChallenge';

interface Stamp {
  /** Server seconds. */
  challengeTime: number;
}

export function noteChallenge(): void {
  const stamp: Stamp = { challengeTime: TimeMgr.Ins.serverTime() };
  UserCacheMgr.Ins.setData(KEY, stamp);
}

/** Since the last midnight at the server. */
export function hasChallengedToday(): boolean {
  const stamp = UserCacheMgr.Ins.getData<Stamp>(KEY);
  if (!stamp) return false;
  return TimeMgr.Ins.serverTime(false) < TimeMgr.Ins.nextMidnight(ServerClock.Ins.toZone(stamp.challengeTime));
}
