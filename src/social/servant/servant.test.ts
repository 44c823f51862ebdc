import { beforeEach, expect, test, vi } from 'vitest';
import { neighbours } from '../../../world/game/neighbours';
import type { Player } from '../../../world/game/server/Player';
import { answerNext } from '../../../world/game/server/testing';
import { servants as service } from '../../../world/game/social/servants';
import { veteran } from '../../../world/states/veteran';
import { RiskModule } from '../../adventure/RiskModule';
import { BattleModule } from '../../battle/view/BattleModule';
import { BattleModuleEventType } from '../../battle/view/BattleModuleEventType';
import { CurrencyType } from '../../core/enums/CurrencyType';
import { RoleCounterStore } from '../../core/storage/RoleCounterStore';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { TimeMgr } from '../../core/time/TimeMgr';
import { BattleResult } from '../../data/BattleEnum';
import { BattleType } from '../../data/BattleType';
import { RedDotKey } from '../../data/RedDotKey';
import { clock } from '../../engine/headless/drivers';
import { enterGame } from '../../testing';
import { RedDotMgr } from '../../ui/common/reddot/RedDotMgr';
import { UIMgr } from '../../ui/view/UIMgr';
import { RecordKind, WorkEndReason } from './FriendPetEnum';
import { FriendPetModule } from './FriendPetModule';
import { FriendPetMsg } from './FriendPetMsg';
import { FriendPetProxy } from './FriendPetProxy';
import { PetIdentity } from './PetIdentity';

const [first, weak, other] = neighbours as [number, number, number];

let player: Player;
let servants: FriendPetModule;
beforeEach(() => {
  player = enterGame(veteran);
  servants = FriendPetModule.Ins;
});

const idsOf = (list: readonly { role?: { roleId: number } }[]) => list.map(({ role }) => role?.roleId);
const gold = () => RoleCounterStore.Ins.getCounter(CurrencyType.Gold);
/** Minutes, with all that the timers do meanwhile. */
const wait = (minutes: number) => clock.advance(minutes * 60);

test('a servant breaks free, catches another player, and is paid for the work', () => {
  expect([servants.identity, idsOf([servants.master!])]).toEqual([PetIdentity.Pet, [first]]);
  FriendPetProxy.Ins.rebel();
  expect([servants.identity, servants.workRecords[0]!.reason]).toEqual([PetIdentity.Tourist, WorkEndReason.Rebal]);

  FriendPetProxy.Ins.getCandidates();
  FriendPetProxy.Ins.catchPet({ roleId: weak });
  expect([servants.identity, idsOf(servants.pets), servants.candidates]).toEqual([PetIdentity.Master, [weak], []]);
  wait(6);
  expect([servants.identity, idsOf(servants.workRecords)]).toEqual([PetIdentity.Tourist, [weak, first]]);

  const [record] = servants.workRecords;
  const before = gold();
  FriendPetProxy.Ins.claimWork({ uuids: [record!.uuid] });
  UIMgr.Ins.close('RewardPopup', true);
  expect([gold() - before, idsOf(servants.workRecords)]).toEqual([record!.rewardList![0]!.num, [first]]);
});

test('a new servant is celebrated when the player has seen the fight, and never by the next player', () => {
  const open = vi.spyOn(UIMgr.Ins, 'open').mockReturnValue(undefined);
  const celebrated = () =>
    open.mock.calls.filter(([name]) => name === 'FriendPetCatchSuccessPopup').map(args => args[2]);
  const finish = (battleResult: BattleResult) =>
    BattleModule.Ins.emit(BattleModuleEventType.BattleFinished, { battleType: BattleType.FriendPet, battleResult });
  FriendPetProxy.Ins.catchPet({ roleId: weak });
  const { name } = servants.pets[0]!.role!;
  finish(BattleResult.Lose);
  expect(celebrated()).toEqual([]);
  for (let i = 0; i < 2; i++) finish(BattleResult.Win);
  expect(celebrated()).toEqual([{ name }]);

  FriendPetProxy.Ins.catchPet({ roleId: other });
  FriendPetProxy.Ins.getBroadcasts();
  servants.onLogout();
  answerNext(service, 'getPetData', {});
  servants.onLogin();
  finish(BattleResult.Win);
  expect([celebrated().length, servants.broadcasts, servants.likeStatus, servants.pets]).toEqual([
    1,
    [],
    undefined,
    [],
  ]);
});

test.each([
  [2, 0],
  [3, 1],
  [10, 1],
  [41, 4],
])('on stage %i there is room for %i servants', (stage, room) => {
  RiskModule.Ins.stageInfo!.stage = stage;
  expect(servants.slotCount).toBe(room);
});

test('whose work has ended is nobody’s master or servant any more', () => {
  servants.setPets([{ role: { roleId: weak } }, { role: { roleId: other } }] as never);
  const workRecords = [first, weak].map(roleId => ({ uuid: `${roleId}`, role: { roleId } }));
  player.push(FriendPetMsg, 'newWorkRecords', { workRecords });
  expect([servants.master, idsOf(servants.pets), servants.workRecords.length]).toEqual([undefined, [other], 2]);
});

test('a stolen servant is news until the player has looked who has it, also after the next login', () => {
  UserCacheMgr.Ins.login(player.roleId);
  const rob = { uuid: 'a', reason: WorkEndReason.Rob, role: { roleId: weak }, endDt: 1000 };
  const news = () => servants.hasNewRobs;
  const seen = [news()];
  for (let i = 0; i < 2; i++) player.push(FriendPetMsg, 'newWorkRecords', { workRecords: [rob] });
  seen.push(news());
  servants.onLogout();
  servants.onLogin();
  seen.push(news());
  servants.markRobsSeen();
  player.push(FriendPetMsg, 'newWorkRecords', { workRecords: [rob] });
  expect([...seen, news()]).toEqual([false, true, true, false]);
});

test('letters about fights light the dot until all are read, and can be thrown away', () => {
  const hasDot = () => RedDotMgr.Ins.hasDot(RedDotKey.SpiritServantMail);
  FriendPetProxy.Ins.catchPet({ roleId: weak });
  const [catchMail] = servants.getMails().slice(-1);
  expect([servants.getMails().length, catchMail!.kind, hasDot()]).toEqual([2, RecordKind.Catch, true]);

  FriendPetProxy.Ins.readPetMail(catchMail!);
  expect(servants.getMail(catchMail!.uuid)!.pet!.info!.heroes!.length).toBe(5);
  FriendPetProxy.Ins.readPetMail({ uuid: '' }); // that would read them all
  expect(hasDot()).toBe(true);
  FriendPetProxy.Ins.readAllPetMails();
  expect(hasDot()).toBe(false);

  FriendPetProxy.Ins.delPetMail({ uuid: '' });
  expect(servants.getMails().length).toBe(2);
  FriendPetProxy.Ins.delPetMail(catchMail!);
  expect(servants.getMails().length).toBe(1);
  FriendPetProxy.Ins.delAllPetMails();
  expect(servants.getMails()).toEqual([]);
});

test('a servant keeps their figure for an hour', () => {
  FriendPetProxy.Ins.catchPet({ roleId: weak });
  const [pet] = servants.pets;
  const random = vi.spyOn(Math, 'random');
  const changes: string[] = [];
  for (const hours of [0.9, 0.2]) {
    const before = servants.lookPath(pet!);
    random.mockReturnValue(before.includes('sweep') ? 0.9 : 0);
    vi.spyOn(TimeMgr.Ins, 'serverTime').mockReturnValue(pet!.catchDt + hours * 3600 + (hours < 0.5 ? 3600 : 0));
    clock.advance(6);
    changes.push(servants.lookPath(pet!) === before ? 'same' : 'other');
  }
  expect([changes, servants.lookPath({ ...pet!, catchDt: 1 })]).toEqual([['same', 'other'], '']);
});
