import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { SlotFeature } from '../../data/GameConst';
import { HeroModule } from '../../hero/HeroModule';
import { sampleHeroes } from '../../hero/sampleHeroes';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { PlayerInfo } from '../../player/RoleMsg';
import { FriendModule } from '../friend/FriendModule';
import { CanRecord } from '../friend/FriendMsg';
import { sampleFriends } from '../friend/sampleFriends';

/** For the preview: a tribute that a friend occupies, and who defends it. */
export function sampleTribute() {
  sampleFriends();
  sampleHeroes();
  const { roleId: ownerId, canInfo } = FriendModule.Ins.canList.find(({ canInfo }) => canInfo?.level === 4)!;
  const base = FriendModule.Ins.getFriend(canInfo!.roleId)!.role;
  const player = ProtoCodec.create(PlayerInfo, { base, heroes: HeroModule.Ins.placedHeroes() });
  RoleModule.Ins.playerInfo(player, [SlotFeature[4]]);
  return { canInfo: canInfo!, ownerId };
}

/** Attacks of the player and on the player, won and lost. */
export function sampleRecords(): void {
  sampleFriends();
  sampleHeroes();
  const own = RoleModule.Ins.info;
  const team = HeroModule.Ins.placedHeroes();
  FriendModule.Ins.records = FriendModule.Ins.friends.slice(0, 6).map(({ role }, i) => {
    const [attacker, defender] = i % 2 ? [own, role] : [role, own];
    return ProtoCodec.create(CanRecord, {
      attacker,
      defender,
      ownerId: role!.roleId,
      level: 1 + (i % 5),
      battleResult: i % 4 < 2 ? BattleResult.Win : BattleResult.Lose,
      dt: TimeMgr.Ins.serverTime() - 5000 * i,
      lTeam: { team },
      rTeam: { team: team.slice(1) },
    });
  });
}
