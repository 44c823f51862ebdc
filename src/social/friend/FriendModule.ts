import { showOnArrival } from '../../battle/view/showOnArrival';
import { BaseManager } from '../../core/base/BaseManager';
import { RegisterClass } from '../../core/base/RegisterClass';
import { RegisterManager } from '../../core/base/RegisterManager';
import { single } from '../../core/base/single';
import { BattleType } from '../../data/BattleType';
import { UIMgr } from '../../ui/view/UIMgr';
import { FriendModuleEventType } from './FriendModuleEventType';
import type { FriendEntry } from './FriendMsg';
import { FriendProxy } from './FriendProxy';

/** The player's friends. It announces `FriendModuleEventType`. */
@RegisterManager
@RegisterClass('FriendModule')
export class FriendModule extends BaseManager {
  static get Ins() {
    return single(FriendModule);
  }

  friends: readonly FriendEntry[] = [];
  private endSparring?: () => void;

  override onLogin(): void {
    FriendProxy.Ins.getFriendList();
    this.endSparring = showOnArrival(BattleType.Friend, '切磋', 'SparBattleView');
  }

  override onLogout(): void {
    this.friends = [];
    this.endSparring?.();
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
    this.emit(FriendModuleEventType.InfoUpdated);
  }

  addFriend(friend: FriendEntry): void {
    if (!friend.role) return;
    const { roleId } = friend.role;
    this.setFriends([...this.friends.filter(({ role }) => role?.roleId !== roleId), friend]);
  }

  /** Their card closes. */
  removeFriend(roleId: number): void {
    if (!this.getFriend(roleId)) return;
    this.setFriends(this.friends.filter(({ role }) => role?.roleId !== roleId));
    UIMgr.Ins.close('PlayerInfoPopup');
  }
}
