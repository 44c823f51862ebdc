import { FriendMsg } from '../../src/social/friend/FriendMsg';
import { sampleFriend } from '../../src/social/friend/sampleFriend';
import { briefOf } from './role';
import { answers } from './server/answers';

export const friends = answers(FriendMsg, {
  getFriendList: (_request, player) => ({ friends: [{ role: briefOf(sampleFriend.roleId, player) }] }),
});
