import { beforeEach, expect, test } from 'vitest';
import { clock } from '../engine/headless/drivers';
import { noteRequests } from '../net/session/testing';
import { RoleModule } from './RoleModule';
import { RoleModuleEventType as EventType } from './RoleModuleEventType';
import { RoleMsg } from './RoleMsg';
import { RoleProxy } from './RoleProxy';
import { receive } from './testing';

const ID = 123456;
let requests: unknown[][];
/** Name and number of heroes of each player that was announced, and for whom. */
let heard: unknown[][];

beforeEach(() => {
  RoleProxy.Ins;
  requests = noteRequests(RoleMsg);
  heard = [];
  RoleModule.Ins.on(
    EventType.playerInfo,
    (_, [{ base, heroes }, ...own]: [{ base: { name: string }; heroes?: unknown[] }, ...unknown[]]) =>
      heard.push([base.name, heroes?.length ?? 0, ...own]),
    {},
  );
});

const ask = (own: string, maxAge = 60) => RoleModule.Ins.queryPlayer(ID, 0, maxAge, own)?.base?.name;
const answer = (name: string, own: string) =>
  receive('playerQuery', { player: { base: { roleId: ID, name }, heroes: [{ code: 1 }] } }, [0, own]);

test('whoever asks while a request is under way is told with its answer', () => {
  expect([ask('a'), ask('b')]).toEqual([undefined, undefined]);
  expect(requests).toEqual([['playerQuery', { roleId: ID, type: 0 }, [0, 'a']]]);
  answer('逍遥', 'a');
  answer('逍遥', 'a');
  expect(heard).toEqual([
    ['逍遥', 1, 'a'],
    ['逍遥', 1, 'b'],
    ['逍遥', 1, 'a'],
  ]);
});

test('a request without an answer is sent again after a second', () => {
  ask('a');
  clock.advance(2.5);
  ask('b');
  expect(requests).toHaveLength(2);
});

test('a fresh record is announced before the call returns, an old one is asked for', () => {
  answer('逍遥', 'a');
  expect(ask('b')).toBe('逍遥');
  expect(heard.at(-1)).toEqual(['逍遥', 1, 'b']);
  clock.advance(70);
  expect([ask('c'), requests.length]).toEqual([undefined, 1]);
});

test('records that come without heroes replace the name, and count as nothing for a card', () => {
  const bases = { bases: [{ roleId: ID, name: '改名' }] };
  ask('a');
  receive('basesQuery', bases);
  expect(RoleModule.Ins.playerCache.get(`${ID}_0`)?.info?.base?.name).toBe('改名');
  clock.advance(2.5);
  expect([ask('b'), requests.length]).toEqual([undefined, 2]);
  answer('逍遥', 'b');
  receive('basesQuery', bases);
  expect(ask('c')).toBe('改名');
  expect(heard.at(-1)).toEqual(['改名', 1, 'c']);
});

test('who wants nothing old gets a new answer also right after the last one', () => {
  ask('a', 0);
  answer('逍遥', 'a');
  clock.advance(1);
  expect([ask('b', 0), requests.length]).toEqual([undefined, 2]);
});

test('what heroes wear is known by player and kind of look-up', () => {
  const role = RoleModule.Ins;
  role.queryPlayerDetail(ID, 2);
  expect(requests).toEqual([['detailQuery', { roleId: ID, type: 2 }, [ID, 2]]]);
  receive('detailQuery', { detail: { treasures: [{ code: 5 }] } }, [ID, 2]);
  expect(role.getCachedTreasures(ID, 1401, 2)).toMatchObject([{ code: 5 }]);
  expect([role.getCachedTreasures(ID, 7, 2), role.getCachedTreasures(ID, 1401)]).toEqual([undefined, null]);
});
