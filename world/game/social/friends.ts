import type { Thing } from '../../../src/bag/item/ItemTable';
import { CurrencyType } from '../../../src/core/enums/CurrencyType';
import { EntityType } from '../../../src/data/EntityType';
import { FeatureId } from '../../../src/data/FeatureId';
import { VipPrivilegeTable } from '../../../src/player/vip/vipTables';
import { FriendMsg } from '../../../src/social/friend/FriendMsg';
import { GiftOp, RewardType } from '../../../src/social/friend/GiftOp';
import { sampleFriend } from '../../../src/social/friend/sampleFriend';
import { clock, now } from '../../clock';
import { filled, settingOf } from '../../tables/filled';
import { briefOf } from '../briefs';
import { Deed, did } from '../deeds';
import { isPlayed, neighbours, playerOf } from '../neighbours';
import { PlayerRole } from '../player/role';
import { purchasePrice } from '../prices';
import { answers } from '../server/answers';
import type { Player } from '../server/Player';
import { charge, give } from '../things';
import { abandon, canOf, fightsOf, occupy, open, tributeInfo } from './friendTributes';
import { addStamina, StaminaToday, staminaOf } from './stamina';

/** No friend, and yet the player may take their tribute. */
const STRANGER = neighbours.at(-1)! + 5;
/** For each heart. */
const HEART: Thing[] = [[EntityType.Currency, CurrencyType.Gold, 2000]];
const RECOMMENDED = 6;
const REFUSED = { err: 1 };
const FULL = { err: 11602 };

/** Milliseconds until somebody does something of their own. */
const SOON = 5000;

/** Whom the player knows. */
export class Friends {
  ids: readonly number[] = [sampleFriend.roleId, ...[2, 5, 7, 9].map(i => neighbours[i]!)];
  /** They want to become friends. */
  applicants: readonly number[] = [neighbours[1]!, neighbours[6]!];
  refreshNum = 0;
  lFreeDt = 0;

  has(roleId: number): boolean {
    return this.ids.includes(roleId);
  }

  add(roleId: number): void {
    this.ids = [...this.ids.filter(id => id !== roleId), roleId];
    this.refuse(roleId);
  }

  remove(roleId: number): void {
    this.ids = this.ids.filter(id => id !== roleId);
  }

  refuse(roleId: number): void {
    this.applicants = this.applicants.filter(id => id !== roleId);
  }
}

/** Who has given whom a heart today. */
class Hearts {
  readonly sent = new Set<number>();
  readonly taken = new Set<number>();
  /** Those who have thought of it themselves. */
  readonly received = new Set(neighbours.filter(id => id % 2 === 0));

  of(roleId: number) {
    const [sent, taken, received] = [this.sent, this.taken, this.received].map(each => each.has(roleId));
    return { roleId, states: [{ rewardType: RewardType.Heart, sent, taken, received }] };
  }

  canTake(roleId: number): boolean {
    return this.received.has(roleId) && !this.taken.has(roleId);
  }
}

/** For so many more there is room: the VIP level decides. */
function roomOf(player: Player): number {
  const { vipLevel } = player.get(PlayerRole).vip;
  const { friendSlots = 0 } = filled(VipPrivilegeTable).get(vipLevel) ?? {};
  return Math.max(0, friendSlots - player.get(Friends).ids.length);
}

const entryOf = (roleId: number) => ({ role: briefOf(roleId) });

/** Anybody but the player and those who are friends already. */
function recommended(player: Player) {
  const { ids, applicants, refreshNum, lFreeDt } = player.get(Friends);
  const known = [...ids, ...applicants, player.roleId];
  const first = neighbours[0]! + 8 * refreshNum;
  const others = Array.from({ length: 3 * neighbours.length }, (_, i) => first + i).filter(id => !known.includes(id));
  return { recommends: others.slice(0, RECOMMENDED).map(entryOf), refreshNum, lFreeDt };
}

function receive(player: Player, giver: number): void {
  const hearts = player.today(Hearts);
  hearts.received.add(giver);
  player.push(FriendMsg, 'giftPush', { gift: hearts.of(giver) });
}

/** Who is made up gives a heart back, unless they already have. */
function giveHeart(player: Player, roleId: number): void {
  const hearts = player.today(Hearts);
  hearts.sent.add(roleId);
  if (isPlayed(roleId)) receive(playerOf(roleId), player.roleId);
  else if (!hearts.received.has(roleId)) clock.later(SOON, () => receive(player, roleId));
}

function meet(player: Player, friendId: number): void {
  player.get(Friends).add(friendId);
  const news = { newFriend: entryOf(friendId), can: canOf(friendId) };
  player.afterAnswer(() => player.push(FriendMsg, 'friendAddPush', news));
}

function ask(player: Player, roleId: number): void {
  const friends = player.get(Friends);
  friends.applicants = [...friends.applicants.filter(id => id !== roleId), roleId];
  player.push(FriendMsg, 'applyPush', { apply: entryOf(roleId) });
}

export const friends = answers(FriendMsg, {
  getFriendList: (_request, player) => ({ friends: player.get(Friends).ids.map(entryOf) }),
  /** Who is made up agrees at once, and so does who has asked the player before. */
  applyFriend({ friendId }, player) {
    const friends = player.get(Friends);
    if (!friendId || friendId === player.roleId || friends.has(friendId)) return REFUSED;
    if (!roomOf(player)) return FULL;
    const isAgreed = !isPlayed(friendId) || friends.applicants.includes(friendId);
    if (isAgreed) meet(player, friendId);
    if (isPlayed(friendId)) (isAgreed ? meet : ask)(playerOf(friendId), player.roleId);
    return { friend: entryOf(friendId) };
  },
  getApplyList: (_request, player) => ({ applies: player.get(Friends).applicants.map(entryOf) }),
  agreeApply({ friendId }, player) {
    const friends = player.get(Friends);
    const asked = friends.applicants.filter(id => !friendId || id === friendId);
    const agreed = asked.slice(0, roomOf(player));
    if (!agreed.length) return asked.length ? FULL : REFUSED;
    for (const id of agreed) {
      friends.add(id);
      if (isPlayed(id)) meet(playerOf(id), player.roleId);
    }
    if (friendId) return { friend: entryOf(friendId), can: canOf(friendId) };
    const left = friends.applicants.map(entryOf);
    const news = { friends: agreed.map(entryOf), applies: left, canUpdates: agreed.map(canOf) };
    player.afterAnswer(() => player.push(FriendMsg, 'friendSyncPush', news));
    return {};
  },
  refuseApply({ friendId }, player) {
    const friends = player.get(Friends);
    if (friendId) friends.refuse(friendId);
    else friends.applicants = [];
    return { friendId };
  },
  /** Who is made up regrets it, and asks the player to be friends again. */
  deleteFriend({ friendId }, player) {
    const friends = player.get(Friends);
    friends.remove(friendId);
    if (isPlayed(friendId)) {
      const other = playerOf(friendId);
      other.get(Friends).remove(player.roleId);
      other.push(FriendMsg, 'friendDelPush', { friendId: player.roleId });
    } else clock.later(12 * SOON, () => friends.has(friendId) || ask(player, friendId));
    return { friendId };
  },

  getGiftList: (_request, player) => ({ giftList: player.get(Friends).ids.map(id => player.today(Hearts).of(id)) }),
  sendGift({ friendId, action }, player) {
    const hearts = player.today(Hearts);
    const meant = player.get(Friends).ids.filter(id => action === GiftOp.OneKey || id === friendId);
    const taken = action === GiftOp.Give ? [] : meant.filter(id => hearts.canTake(id));
    const given = action === GiftOp.Receive ? [] : meant.filter(id => !hearts.sent.has(id));
    for (const id of taken) hearts.taken.add(id);
    for (const id of given) giveHeart(player, id);
    return { reward: taken.length ? give(player, HEART, taken.length) : {}, giftList: meant.map(id => hearts.of(id)) };
  },

  getRecommendList: (_request, player) => recommended(player),
  refreshRecommend(_request, player) {
    const friends = player.get(Friends);
    const isFree = now() >= friends.lFreeDt + settingOf('recommendFreeRefreshTime');
    const cost = isFree ? {} : charge(player, settingOf<Thing[]>('recommendRefreshCost'));
    if (!cost) return REFUSED;
    if (isFree) friends.lFreeDt = now();
    friends.refreshNum++;
    return { ...recommended(player), cost };
  },

  getTributeInfo: (_request, player) => tributeInfo(player, [...player.get(Friends).ids, STRANGER]),
  occupyCan: ({ roleId }, player) => occupy(player, roleId),
  openCan: ({ level }, player) => open(player, level),
  abandonCan: ({ level }, player) => abandon(player, level),
  getRecordList: (_request, player) => ({ records: fightsOf(player) }),
  buyStamina({ num }, player) {
    const today = player.today(StaminaToday);
    const cost = charge(player, purchasePrice(FeatureId.FriendPower, today.buyNum, num));
    if (!cost) return REFUSED;
    today.buyNum += num;
    addStamina(player, num);
    return { powerInfo: staminaOf(player), cost };
  },

  share(_request, player) {
    did(player, Deed.GameShared);
    return {};
  },
});
