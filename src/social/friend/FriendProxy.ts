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
    super(FriendMsg, {
      getFriendList: ({ friends }) => FriendModule.Ins.setFriends(friends),
      share: () => toast.show('分享成功'),
    });
  }

  getFriendList(): void {
    this.send('getFriendList');
  }

  share(): void {
    this.send('share');
  }
}
