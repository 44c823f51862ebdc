import { FriendMsg } from '../../src/social/friend/FriendMsg';
import { sampleFriend } from '../../src/social/friend/sampleFriend';
import { briefOf } from './briefs';
import { Deed, did } from './deeds';
import { answers } from './server/answers';

/** Whom the player knows. */
export class Friends {
  ids: readonly number[] = [sampleFriend.roleId];

  without(roleId: number): number[] {
    return this.ids.filter(id => id !== roleId);
  }
}

const entryOf = (roleId: number) => ({ role: briefOf(roleId) });

export const friends = answers(FriendMsg, {
  getFriendList: (_request, player) => ({ friends: player.get(Friends).ids.map(entryOf) }),
  /** Everybody agrees. */
  applyFriend({ friendId }, player) {
    const friends = player.get(Friends);
    friends.ids = [...friends.without(friendId), friendId];
    const friend = entryOf(friendId);
    player.afterAnswer(() => player.push(FriendMsg, 'friendAddPush', { newFriend: friend }));
    return { friend };
  },
  deleteFriend({ friendId }, player) {
    const friends = player.get(Friends);
    friends.ids = friends.without(friendId);
    return { friendId };
  },
  share(_request, player) {
    did(player, Deed.GameShared);
    return {};
  },
});
