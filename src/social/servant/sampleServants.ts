import { RiskModule } from '../../adventure/RiskModule';
import { StageInfo } from '../../adventure/RiskMsg';
import { TimeMgr } from '../../core/time/TimeMgr';
import { ProtoCodec } from '../../net/message/ProtoCodec';
import { RoleModule } from '../../player/RoleModule';
import { FriendModule } from '../friend/FriendModule';
import { PowerInfo } from '../friend/FriendMsg';
import { sampleFriend } from '../friend/sampleFriend';
import { PetMailStatus, RecordKind } from './FriendPetEnum';
import { FriendPetModule } from './FriendPetModule';
import { PetCandidate, PetInfo, PetMail } from './FriendPetMsg';

/** For previews: the player has a master, and servants of their own. */
export function sampleServants(): void {
  RiskModule.Ins.setStageInfo(ProtoCodec.create(StageInfo, { stage: 25 }));
  FriendModule.Ins.setPowerInfo(ProtoCodec.create(PowerInfo, { power: 4, recoverDt: TimeMgr.Ins.serverTime() - 60 }));
  const catchDt = TimeMgr.Ins.serverTime() - 3600;
  const roles = [
    { roleId: 100_895, name: '问剑童子', level: 91, power: 12_345_678, avatar: 'hero/head_1007', stage: 92 },
    { ...sampleFriend, level: 36, power: 589_900, avatar: 'hero/head_1009', stage: 36 },
  ];
  const [master, pet] = roles.map(role => ProtoCodec.create(PetInfo, { role, catchDt, workDt: catchDt }));
  FriendPetModule.Ins.setMaster(master);
  FriendPetModule.Ins.setPets([pet!]);
}

/** A servant, somebody free, and a master. */
export function sampleCandidates(): void {
  sampleServants();
  const now = TimeMgr.Ins.serverTime();
  const candidates = Array.from({ length: 8 }, (_, i) => ({
    role: {
      roleId: 100_884 + i,
      name: ['墨竹书生', '听雨琴师', '望月剑客', '踏雪游侠'][i % 4]!,
      offlineDt: (i % 3) * (now - 5000 * i),
      power: 98_000 * (i + 1),
      level: 30 + i,
      stage: 30 + i,
      avatar: `hero/head_${1001 + i}`,
    },
    masterRole: i % 3 ? undefined : sampleFriend,
    petNum: i % 2,
  }));
  FriendPetModule.Ins.setCandidates(candidates.map(candidate => ProtoCodec.create(PetCandidate, candidate)));
}

/** A letter of each kind; the first one is read. */
export function samplePetMails(): { uuid: string } {
  sampleServants();
  const now = TimeMgr.Ins.serverTime();
  const { info } = RoleModule.Ins;
  const me = { roleId: info?.roleId ?? 0, name: info?.name ?? '' };
  const friend = { ...sampleFriend, info: { base: { ...sampleFriend, level: 36, power: 589_900 } } };
  const kinds = [RecordKind.Seize, RecordKind.Catch, RecordKind.Rebel, RecordKind.AskHelp, RecordKind.Release];
  const mails = kinds.map((kind, i) =>
    ProtoCodec.create(PetMail, {
      uuid: `mail${i}`,
      kind,
      battleResult: 1 + (i % 2),
      sendDt: now - 9000 * i,
      expireDt: now + 50_000 * i + 100,
      status: i ? PetMailStatus.Unread : PetMailStatus.Read,
      master: me,
      pet: { roleId: 100_885, name: '墨竹书生' },
      otherParty: friend,
      battleUuid: 'battle',
    }),
  );
  FriendPetModule.Ins.setMails(mails);
  return { uuid: mails[0]!.uuid };
}
