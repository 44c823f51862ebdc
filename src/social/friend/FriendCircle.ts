import { BaseManager } from '../../core/base/BaseManager';
import { toast } from '../../core/open/toast';
import { RedDotKey } from '../../data/RedDotKey';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { FriendModuleEventType } from './FriendModuleEventType';
import type { FriendEntry, FriendGift } from './FriendMsg';
import { RewardType } from './GiftOp';

type Entries = readonly FriendEntry[];

const without = (entries: Entries, roleId: number) => entries.filter(({ role }) => role?.roleId !== roleId);

/** The newest stands last. Nobody is there twice. */
const added = (entries: Entries, entry: FriendEntry) =>
  entry.role ? [...without(entries, entry.role.roleId), entry] : entries;

/** The players whom the player knows, and the hearts between friends. Server lists that are missing are empty ones. */
export abstract class FriendCircle extends BaseManager {
  friends: Entries = [];
  /** They want to become friends. */
  applies: Entries = [];
  recommends: Entries = [];
  /** How often others were asked for, and when that last cost nothing. */
  refreshNum = 0;
  lFreeDt = 0;
  blacks: Entries = [];
  /** At most one entry for each friend. */
  giftList: readonly FriendGift[] = [];

  override onLogout(): void {
    this.friends = this.applies = this.recommends = this.blacks = [];
    this.giftList = [];
    this.refreshNum = this.lFreeDt = 0;
  }

  // ---------------------------------------------------------------- friends

  getFriend(roleId: number): FriendEntry | undefined {
    return this.friends.find(({ role }) => role?.roleId === roleId);
  }

  /** All that there are, or those that have changed. */
  setFriends(friends: Entries = [], replace = true): void {
    this.friends = replace ? friends : friends.reduce(added, this.friends);
    this.onFriendsChanged();
  }

  addFriend(friend: FriendEntry): void {
    if (friend.role) this.setFriends([friend], false);
  }

  /** Their card closes. */
  removeFriend(roleId: number): void {
    if (!this.getFriend(roleId)) return;
    this.friends = without(this.friends, roleId);
    UIMgr.Ins.close('PlayerInfoPopup');
    this.onFriendsChanged();
  }

  private onFriendsChanged(): void {
    RedDotMgr.Ins.refreshDot(RedDotKey.FriendGifts);
    this.emit(FriendModuleEventType.InfoUpdated);
  }

  // ---------------------------------------------------------------- who could become one

  hasApplies(): boolean {
    return this.applies.length > 0;
  }

  /** All that there are, or those that have come. */
  setApplies(applies: Entries = [], replace = true): void {
    this.applies = replace ? applies : applies.reduce(added, this.applies);
    RedDotMgr.Ins.refreshDot(RedDotKey.FriendRequests);
    this.emit(FriendModuleEventType.ApplyChanged);
  }

  addApply(apply: FriendEntry): void {
    this.setApplies([apply], false);
  }

  removeApply(roleId: number): void {
    this.setApplies(without(this.applies, roleId));
  }

  setRecommends(answer: { recommends?: Entries; refreshNum: number; lFreeDt: number }): void {
    this.recommends = answer.recommends ?? [];
    this.refreshNum = answer.refreshNum;
    this.lFreeDt = answer.lFreeDt;
    this.emit(FriendModuleEventType.RecommendChanged);
  }

  removeRecommend(roleId: number): void {
    this.recommends = without(this.recommends, roleId);
    this.emit(FriendModuleEventType.RecommendChanged);
  }

  // ---------------------------------------------------------------- the black list

  isBlacklisted(roleId: number): boolean {
    return this.blacks.some(({ role }) => role?.roleId === roleId);
  }

  setBlacks(blacks: Entries = []): void {
    this.blacks = blacks;
    this.emit(FriendModuleEventType.BlackChanged);
  }

  addBlackEntry(entry: FriendEntry): void {
    if (!entry.role) return;
    toast.show('拉黑成功');
    this.setBlacks(added(this.blacks, entry));
  }

  removeBlackEntry(roleId: number): void {
    if (!roleId) return;
    toast.show('解除成功');
    this.setBlacks(without(this.blacks, roleId));
  }

  // ---------------------------------------------------------------- hearts

  /** Whether there is something of that friend to take. */
  canReceiveGift(roleId: number, type: RewardType): boolean {
    const state = this.getFriend(roleId) && this.giftState(roleId, type);
    return Boolean(state?.received && !state.taken);
  }

  /** A friend of whom nothing is known has got none yet. */
  canGiveGift(roleId: number, type: RewardType): boolean {
    return this.getFriend(roleId) !== undefined && !this.giftState(roleId, type)?.sent;
  }

  private giftState(roleId: number, type: RewardType) {
    const gift = this.giftList.find(gift => gift.roleId === roleId);
    return gift?.states?.find(({ rewardType }) => rewardType === type);
  }

  /** Whether a heart can be taken or given. */
  hasGift(): boolean {
    const { Heart } = RewardType;
    return this.friends.some(
      ({ role }) => role && (this.canReceiveGift(role.roleId, Heart) || this.canGiveGift(role.roleId, Heart)),
    );
  }

  /** All that there are, or those that have changed. */
  setGiftList(gifts: readonly FriendGift[] = [], replace = false): void {
    const isNew = ({ roleId }: FriendGift) => !gifts.some(gift => gift.roleId === roleId);
    this.giftList = replace ? gifts : [...this.giftList.filter(isNew), ...gifts];
    RedDotMgr.Ins.refreshDot(RedDotKey.FriendGifts);
    this.emit(FriendModuleEventType.GiftChanged);
  }
}
