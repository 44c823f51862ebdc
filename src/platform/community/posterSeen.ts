import { UserCacheMgr } from '../../core/storage/UserCacheMgr';

/** For `getDaily`. */
const SEEN = 'communityPoster';

/** Until the player has looked at it today. */
export const isPosterNew = (): boolean => !UserCacheMgr.Ins.getDaily<{ open?: boolean }>(SEEN)?.open;

export const notePosterSeen = (): void => UserCacheMgr.Ins.setDaily(SEEN, { open: true });
