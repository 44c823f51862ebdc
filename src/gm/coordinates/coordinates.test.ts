import { expect, test } from 'vitest';
import { answers } from '../../../world/game/server/answers';
import { enterGame } from '../../testing';
import { CoordinateModule } from './CoordinateModule';
import { CoordinateMsg } from './CoordinateMsg';
import { CoordinateProxy } from './CoordinateProxy';

test('of each kind the players are known that the server has named last', () => {
  const server = enterGame();
  const places = () => [1, 2].map(kind => CoordinateModule.Ins.infosOf(kind).map(({ coord }) => [coord?.x, coord?.y]));
  const at = (x: number, y: number) => ({ roleId: 7, coord: { x, y } });
  server.push(CoordinateMsg, 'sync', { kind: 1, infos: [at(3, -4), at(5, 6)] });
  server.push(CoordinateMsg, 'sync', { kind: 2, infos: [at(1, 1)] });
  expect(places()).toEqual([
    [
      [3, -4],
      [5, 6],
    ],
    [[1, 1]],
  ]);
  server.push(CoordinateMsg, 'sync', { kind: 1, infos: [] });
  expect(places()).toEqual([[], [[1, 1]]]);
  CoordinateModule.Ins.onLogout();
  expect(places()).toEqual([[], []]);
});

test('whoever asks gets the whole answer, and need not listen to it', () => {
  answers(CoordinateMsg, {
    infos: ({ kind }) => ({ infos: [{ roleId: kind }] }),
    report: ({ coord }) => ({ err: coord?.z ? 1 : 0 }),
    command8: () => ({}),
  });
  enterGame();
  const heard: unknown[] = [];
  CoordinateProxy.Ins.requestInfos({ kind: 9 }, [
    ({ infos }: { infos: { roleId: number }[] }) => heard.push(infos[0]?.roleId),
  ]);
  CoordinateProxy.Ins.requestInfos({ kind: 9 });
  CoordinateProxy.Ins.reportPosition({ kind: 9, coord: { x: 1 } }, [() => heard.push('reported')]);
  CoordinateProxy.Ins.reportPosition({ kind: 9, coord: { z: 1 } }, [() => heard.push('refused')]);
  CoordinateProxy.Ins.sendCommand8({ id: 1 }, [() => heard.push('of no interest')]);
  expect(heard).toEqual([9, 'reported']);
});
