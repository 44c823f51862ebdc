import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { sampleFriend } from '../friend/sampleFriend';
import { RecordKind } from './FriendPetEnum';
import { FriendPetModule } from './FriendPetModule';
import { LikeStatus, PetBroadcast, PetRecord, RobberInfo } from './FriendPetMsg';
import { FriendPetProxy } from './FriendPetProxy';
import { sampleServants } from './sampleServants';

const pet = { roleId: 100_885, name: '墨竹书生' };
const robber = { ...sampleFriend, level: 49, power: 589_900, avatar: 'hero/head_1009' };

/** For previews, which have no server: what it would answer. */
export function samplePetEvents(): undefined {
  sampleServants();
  const { roleId = 0, name = '' } = RoleModule.Ins.info ?? {};
  const me = { roleId, name };
  const kinds = [RecordKind.Interact, RecordKind.Seize, RecordKind.AskHelp, RecordKind.Catch, RecordKind.Rebel];
  const events = Array.from({ length: 12 }, (_, i) =>
    ProtoCodec.create(PetRecord, {
      dt: TimeMgr.Ins.serverTime() - 4000 * i,
      kind: kinds[i % kinds.length]!,
      id: 1 + (i % 4),
      battleResult: i % 3 === 2 ? BattleResult.Lose : BattleResult.Win,
      master: me,
      pet,
      other: sampleFriend,
    }),
  );
  FriendPetProxy.Ins.getPetEvents = ([show]) => (show as (answer: object) => void)({ events });
}

export function sampleRobbers(): RobberInfo[] {
  sampleServants();
  return [0, 1, 2].map(i =>
    ProtoCodec.create(RobberInfo, { role: robber, pet, dt: TimeMgr.Ins.serverTime() - 90_000 * i }),
  );
}

export function sampleBroadcasts(): undefined {
  sampleServants();
  const names = ['听雪楼主', '青衫客', '一剑霜寒十四州'];
  const stories = Array.from({ length: 6 }, (_, i) =>
    ProtoCodec.create(PetBroadcast, {
      id: 1 + i,
      dt: TimeMgr.Ins.serverTime() - 40_000 * i,
      actor: robber,
      interactId: 1 + (i % 5),
      content: JSON.stringify([[robber.name], [pet.name]]),
      likeNum: 3 * i,
      names: names.slice(0, i),
    }),
  );
  FriendPetModule.Ins.setLikeStatus(ProtoCodec.create(LikeStatus, { likesLeft: 3, gotLikes: 12, likedIds: [2] }));
  FriendPetModule.Ins.setBroadcasts(stories);
}
