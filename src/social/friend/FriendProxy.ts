import { RegisterClass } from '../../core/base/RegisterClass';
import { single } from '../../core/base/single';
import { toast } from '../../core/open/toast';
import { RegisterProxy } from '../../net/session/NetProxyRegistry';
import { ServerProxy } from '../../net/session/ServerProxy';
import { FriendModule } from './FriendModule';
import { FriendMsg } from './FriendMsg';

@RegisterProxy
@RegisterClass('FriendProxy')
export class FriendProxy extends ServerProxy<typeof FriendMsg> {
  static get Ins() {
    return single(FriendProxy);
  }

  constructor() {
    const friends = () => FriendModule.Ins;
    super(FriendMsg, {
      getFriendList: answer => friends().setFriends(answer.friends),
      applyFriend: () => toast.show('申请好友成功'),
      deleteFriend({ friendId }) {
        toast.show('删除好友成功');
        friends().removeFriend(friendId);
      },
      friendAddPush: ({ newFriend }) => newFriend && friends().addFriend(newFriend),
      friendDelPush: ({ friendId }) => friends().removeFriend(friendId),
      share: () => toast.show('分享成功'),
    });
  }

  getFriendList(): void {
    this.send('getFriendList');
  }

  /** Asks somebody to become a friend. */
  applyFriend(msg: { friendId: number }): void {
    this.send('applyFriend', msg);
  }

  deleteFriend(msg: { friendId: number }): void {
    this.send('deleteFriend', msg);
  }

  share(): void {
    this.send('share');
  }
}
