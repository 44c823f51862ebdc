/*
 * Checks the tabs built from four servers, among them two that share a group, one with a role and
 * one that is new.
 */
import { expect, test } from 'vitest';
import { type SentServer, ServerState } from '../config/ServerEntry';
import { groupServers, toEntry } from './serverGroups';

const server = (id: number, lname: string, more: Partial<SentServer> = {}) =>
  toEntry({ id, lname, addr: '', port2: 0, name: '', status: ServerState.Smooth, area: id, ...more });

test('the own servers come first, then the new ones, then the groups from the last to the first', () => {
  const ownRole = { power: 1, head: '', name: '' };
  const { all } = groupServers([
    server(1, 'A', { groupTotal: '9', ownRole }),
    server(2, 'B'),
    server(3, 'A', { groupTotal: 5 }),
    server(4, 'C', { status: ServerState.New }),
  ]);
  // A, B and C get 1, 2 and 3 as they first appear; recommended gets 4, five names less one. A
  // keeps the total of its first server.
  expect(all.map(({ name, index, list, allNum }) => [name, index, list.map(({ s_id }) => s_id), allNum])).toEqual([
    ['我的区服', 0, [1], 0],
    ['推荐区服', 4, [4], 0],
    ['C', 3, [4], 0],
    ['B', 2, [2], 0],
    ['A', 1, [1, 3], 9],
  ]);
});
