import { type Decoded, list, message, one, u32 } from '../../net/message/message';
import { ask, serverModule } from '../../net/message/serverModule';
import { PlayerBrief } from '../../net/records/PlayerBrief';

export const FriendEntry = message({ role: one(1, PlayerBrief), extraValue: u32(2) });
export interface FriendEntry extends Decoded<typeof FriendEntry> {}

/** Server module 6: the player's friends. */
export const FriendMsg = serverModule(6, {
  getFriendList: ask(2, {}, { friends: list(2, FriendEntry) }),
  /** The player has shared the game. */
  share: ask(62, {}, {}),
});
