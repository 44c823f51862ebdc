import { FriendMsg } from '../../src/social/friend/FriendMsg';
import { sampleFriend } from '../../src/social/friend/sampleFriend';
import { briefOf } from './briefs';
import { Deed, did } from './deeds';
import { answers } from './server/answers';

export const friends = answers(FriendMsg, {
  getFriendList: () => ({ friends: [{ role: briefOf(sampleFriend.roleId) }] }),
  share(_request, player) {
    did(player, Deed.GameShared);
    return {};
  },
});
