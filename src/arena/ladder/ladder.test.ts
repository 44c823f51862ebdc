import { beforeEach, expect, test, vi } from 'vitest';
import { answers } from '../../../world/game/server/answers';
import type { Player } from '../../../world/game/server/Player';
import type { SweepResult } from '../../net/records/BattleReport';
import { enterGame } from '../../testing';
import { MainStateEventType } from '../../ui/state/MainStateEventType';
import { MainStateMgr } from '../../ui/state/MainStateMgr';
import { ArenaModule } from './ArenaModule';
import { ArenaModuleEventType } from './ArenaModuleEventType';
import { ArenaMsg } from './ArenaMsg';
import { ArenaProxy } from './ArenaProxy';

const standing = { rank: 9, claimedRanks: [100], claimedCodes: [1] };
const later = { rank: 1, claimedRanks: [100, 50], claimedCodes: [1, 2] };

answers(ArenaMsg, {
  getArenaInfo: () => ({ arenaInfo: standing }),
  getRivals: () => ({ opponents: [{ name: '青云', rank: 8 }] }),
  fight: () => ({}),
  getReports: () => ({ reports: [{ battleUuid: 'old' }] }),
  buy: ({ num }) => ({ stageInfo: { tickets: num } }),
  claimRankReward: () => ({ arenaInfo: later }),
  mopUp: () => ({ records: [{ battleResult: 1 }, { battleResult: 2 }], stageInfo: { tickets: 2 } }),
  claimCode: ({ code }) => (code === 2 ? { arenaInfo: later } : {}),
});

let player: Player;
beforeEach(() => {
  player = enterGame();
});

test('a claimed reward changes only what is claimed of its kind', () => {
  const claims = () => {
    const { rank, claimedRanks, claimedCodes } = ArenaModule.Ins.info!;
    return [rank, claimedRanks, claimedCodes];
  };
  const told = vi.fn();
  ArenaModule.Ins.on(ArenaModuleEventType.InfoUpdated, told, told);
  ArenaProxy.Ins.claimCode({ code: 2 }); // nothing is known yet
  expect(told).toHaveBeenCalledOnce();
  ArenaProxy.Ins.getArenaInfo();
  ArenaProxy.Ins.claimRankReward({ rank: 50 });
  expect(claims()).toEqual([9, [100, 50], [1]]);
  ArenaProxy.Ins.claimCode({ code: 2 });
  ArenaProxy.Ins.claimCode({ code: 3 }); // the answer doesn't say what is claimed
  expect(claims()).toEqual([9, [100, 50], [1, 2]]);
});

test('after a battle there are other rivals; of several at once the first is shown; reports join the others', () => {
  const shown: unknown[] = [];
  const onResult = (_: unknown, [{ battleResult }]: [SweepResult]) => shown.push(battleResult);
  MainStateMgr.Ins.on(MainStateEventType.RepeatResultShown, onResult, shown);
  const arena = ArenaModule.Ins;
  const proxy = ArenaProxy.Ins;
  proxy.getArenaInfo();
  proxy.challenge({ rank: 8 });
  expect(arena.opponents.map(({ name }) => name)).toEqual(['青云']);
  proxy.buy({ num: 5 });
  expect(arena.info!.stageInfo!.tickets).toBe(5);
  proxy.mopUp({ rank: 8, tickets: 2 });
  expect([arena.info!.stageInfo!.tickets, shown]).toEqual([2, [1]]);
  proxy.getReports([() => player.push(ArenaMsg, 'reportPush', { report: { battleUuid: 'new' } })]);
  expect(arena.reports.map(({ battleUuid }) => battleUuid)).toEqual(['old', 'new']);
  player.push(ArenaMsg, 'settlePush', { rank: 3 });
  expect(arena.settlement!.rank).toBe(3);
});
