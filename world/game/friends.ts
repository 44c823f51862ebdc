import { FriendMsg } from '../../src/social/friend/FriendMsg';
import { briefOf } from './role';
import { answers } from './server/answers';

/** Everybody has the same one. */
export const FRIEND = 100_888;

export const friends = answers(FriendMsg, {
  getFriendList: (_request, player) => ({ friends: [{ role: briefOf(FRIEND, player) }] }),
});
