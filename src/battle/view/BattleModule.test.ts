import { expect, test, vi } from 'vitest';
import { UserCacheMgr } from '../../core/storage/UserCacheMgr';
import { BattleType } from '../../data/BattleType';
import { RoleModule } from '../../player/RoleModule';
import { enterGame } from '../../testing';
import { BattleMsg } from '../BattleMsg';
import { BattleModule } from './BattleModule';
import { BattleModuleEventType } from './BattleModuleEventType';
import type { BattleScene } from './scene/BattleScene';

test('a battle arrives, grows and goes, and knows how it was to open', () => {
  const player = enterGame();
  const battles = BattleModule.Ins;
  const heard: string[] = [];
  for (const type of [BattleModuleEventType.BattleAdded, BattleModuleEventType.RoundsAdded])
    battles.on(
      type,
      (_battles: BattleModule, [uuid]: [string]) => heard.push(`${BattleModuleEventType[type]} ${uuid}`),
      {},
    );
  battles.on(BattleModuleEventType.BattleRemoved, () => heard.push('BattleRemoved'), {});

  const argsId = battles.putStartArgs({ bannerName: 'boss' })!;
  expect([battles.putStartArgs(undefined), battles.putStartArgs({})]).toEqual([undefined, argsId + 1]);
  const rounds = (uuid: string) =>
    player.push(BattleMsg, 'roundsUpdate', { battleData: { uuid, rounds: [{ round: 1 }] } });
  player.push(BattleMsg, 'newBattle', { battleType: BattleType.Duel, argsId, battleData: { uuid: 'a' } });
  rounds('a');
  rounds('b');
  expect(battles.getBattle('a')).toMatchObject({
    ownerRoleId: RoleModule.Ins.info!.roleId,
    totalRounds: 1,
    battleType: BattleType.Duel,
  });
  expect(battles.getStartArgs('a')?.bannerName).toBe('boss');
  battles.removeBattle('a');
  battles.removeBattle('a');
  rounds('a');
  expect(battles.getBattle('a')).toBeUndefined();
  expect(heard).toEqual(['BattleAdded a', 'RoundsAdded a', 'BattleRemoved']);
});

test('each player has a speed of their own, and leaves nothing to the next one', () => {
  const battles = BattleModule.Ins;
  const scene = { destroy: vi.fn() } as unknown as BattleScene;
  const enter = (user: number) => {
    UserCacheMgr.Ins.login(user);
    battles.onLogin();
    return battles.cacheVo.speed;
  };
  expect(enter(1)).toBe(1);
  battles.cacheVo.speed = 2;
  battles.saveCache();
  battles.setScene(BattleType.Duel, scene);
  battles.setBattleConfig(BattleType.Duel, { isModal: true });
  battles.setSkipResult(BattleType.Duel, true);
  battles.addBattle({ battleData: { uuid: 'a' } } as never);
  expect(battles.getBattleConfig(BattleType.Duel)).toMatchObject({ isModal: true, dropOldOnOpen: true });

  battles.onLogout();
  expect(scene.destroy).toHaveBeenCalledOnce();
  const { Duel } = BattleType;
  const left = [
    battles.getBattle('a'),
    battles.getScene(Duel),
    battles.getBattleConfig(Duel),
    battles.isSkipResult(Duel),
  ];
  expect(left).toEqual([undefined, undefined, undefined, false]);
  expect([enter(2), enter(1)]).toEqual([1, 2]);
});
