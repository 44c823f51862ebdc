import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import type { FriendEntry } from './FriendMsg';
import { FriendProxy } from './FriendProxy';

/** The player's friends. */
@RegisterManager
@RegisterClass('FriendModule')
export class FriendModule extends BaseManager {
  static get Ins() {
    return single(FriendModule);
  }

  friends: readonly FriendEntry[] = [];

  override onLogin(): void {
    FriendProxy.Ins.getFriendList();
  }

  override onLogout(): void {
    this.friends = [];
  }

  /** Friends may have come and gone while the connection was down. */
  override onReset(isNewDay: boolean): void {
    if (!isNewDay) FriendProxy.Ins.getFriendList();
  }

  getFriend(roleId: number): FriendEntry | undefined {
    return this.friends.find(({ role }) => role?.roleId === roleId);
  }

  /** All that there are: none means that the last one is gone. */
  setFriends(friends: readonly FriendEntry[] = []): void {
    this.friends = friends;
  }
}
