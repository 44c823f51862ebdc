import { DAY } from '../../core/time/calendar';
import { TimeMgr } from '../../core/time/TimeMgr';
import type { Sent } from '../../net/message/message';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import type { PlayerBrief } from '../../net/records/PlayerBrief';
import { RoleModule } from '../../player/RoleModule';
import { samplePlayer } from '../../player/samplePlayer';
import { FriendModule } from './FriendModule';
import { CanInfo, FriendCan, FriendEntry, FriendGift, PowerInfo } from './FriendMsg';
import { FriendTab } from './FriendTab';
import { RewardType } from './GiftOp';

const names = ['道友888', '听雪楼主', '青衫客', '一剑霜寒十四州', '云中君', '阿紫', '南宫问天', '小满'];

/** For the preview: friends who are here or away, with tributes in every state. Gives the tab to look at. */
export function sampleFriends(tab = FriendTab.Friend): FriendTab {
  samplePlayer();
  const now = TimeMgr.Ins.serverTime();
  const own = RoleModule.Ins.info!.roleId;
  const entries = names.map((name, i) => {
    const away = [0, 300, 3 * 3600, 40 * DAY][i % 4]!;
    const role: Sent<typeof PlayerBrief> = {
      roleId: 100_888 + i,
      name,
      level: 80 - 7 * i,
      power: 3_589_900 / (i + 1) ** 2,
      avatar: `hero/head_${1001 + 2 * i}`,
      offlineDt: away && now - away,
      stage: 90 - 8 * i,
    };
    return ProtoCodec.create(FriendEntry, { role });
  });
  const friends = FriendModule.Ins;
  friends.setFriends(entries);
  friends.setApplies(entries.slice(3));
  friends.setRecommends({ recommends: entries.slice(2), refreshNum: 0, lFreeDt: now - 300 });
  const states = [{ rewardType: RewardType.Heart, received: true }];
  const taken = [{ rewardType: RewardType.Heart, received: true, taken: true, sent: true }];
  friends.setGiftList([
    ProtoCodec.create(FriendGift, { roleId: 100_888, states }),
    ProtoCodec.create(FriendGift, { roleId: 100_890, states: taken }),
  ]);
  const cans: Sent<typeof CanInfo>[] = [
    { level: 5, refreshDt: now + 200 },
    { level: 4, roleId: 100_890, openDt: now + 400, totalDt: 600 },
    { level: 3, roleId: own, openDt: now + 90, totalDt: 300 },
    { level: 3 },
    { level: 2, roleId: own, openDt: now - 5, totalDt: 300 },
    { level: 1, roleId: 100_888, openDt: now - 5, totalDt: 300 },
    { level: 0 },
  ];
  friends.setTributeInfo({
    cans: cans.map((canInfo, i) => ProtoCodec.create(FriendCan, { roleId: 100_888 + i, canInfo })),
    capCans: cans
      .map((can, i) => ({ ...can, holder: can.roleId, roleId: 100_888 + i }))
      .filter(({ holder }) => holder === own)
      .map(can => ProtoCodec.create(CanInfo, can)),
    powerInfo: ProtoCodec.create(PowerInfo, { power: 7, recoverDt: now - 100 }),
  });
  return tab;
}
