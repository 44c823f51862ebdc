import { type Decoded, i64, list, message, one, u32 } from '../../net/message/message';
import { ask, push, serverModule } from '../../net/message/serverModule';
import { PlayerBrief } from '../../net/records/PlayerBrief';

export const FriendEntry = message({ role: one(1, PlayerBrief), extraValue: u32(2) });
export interface FriendEntry extends Decoded<typeof FriendEntry> {}

const friendId = { friendId: i64(1) };

/** Server module 6: the player's friends. */
export const FriendMsg = serverModule(6, {
  getFriendList: ask(2, {}, { friends: list(2, FriendEntry) }),
  /** The other one has to agree. */
  applyFriend: ask(6, friendId, { friend: one(2, FriendEntry) }, { once: 'same' }),
  deleteFriend: ask(14, friendId, { friendId: i64(2) }, { once: 'same' }),
  friendAddPush: push(17, { newFriend: one(1, FriendEntry) }),
  friendDelPush: push(18, friendId),
  /** The player has shared the game. */
  share: ask(62, {}, {}),
});
