import { expect, test } from 'vitest';
import { BagMsg } from '../../../src/bag/BagMsg';
import type { Sent } from '../../../src/net/message/message';
import { ProtoCodec } from '../../../src/net/message/ProtoCodec';
import { newcomer } from '../../states/newcomer';
import { PlayerRole } from '../player/role';
import { answerTo } from '../server/answers';
import { Player } from '../server/Player';
import { give } from '../things';
import { Bag } from './bag';

function newPlayer(): Player {
  const player = new Player();
  newcomer(player);
  return player;
}

type Asked = 'useProp' | 'compose' | 'useReveal';

function ask<K extends Asked>(player: Player, name: K, request: Sent<(typeof BagMsg.commands)[K]['out']['message']>) {
  const { out, in: answer } = BagMsg.commands[name];
  const body = ProtoCodec.encode(request, out.message).finish();
  const { body: answered } = answerTo({ sid: 1, module: BagMsg.id, cmd: out.cmd, body }, player)!;
  return ProtoCodec.decode(answer.message, answered) as { err: number };
}

const count = (player: Player, code: number) =>
  player.get(Bag).items.reduce((sum, stack) => sum + (stack.code === code ? stack.num : 0), 0);

const Choice = 30000005; // 元宝, 铜钱 or a 召唤令
const Scroll = 30000001;
const Shards = 30000009; // 10 make a 灵玉

test('what is used is gone, and the player has what it gave', () => {
  const player = newPlayer();
  const { currencies } = player.get(PlayerRole);
  const scrolls = count(player, Scroll);
  expect(ask(player, 'useProp', { code: Choice, num: 2, id: Scroll })).toMatchObject({
    costInfo: { items: [{ kind: 3, code: Choice, num: 2 }] },
    rewardInfo: { items: [{ kind: 3, code: Scroll, num: 2 }] },
  });
  expect([count(player, Choice), count(player, Scroll) - scrolls]).toEqual([0, 2]);
  expect(ask(player, 'compose', { code: Shards, num: 3 })).toMatchObject({
    rewardInfo: { currencies: [{ kind: 1, code: 3, num: 3 }] },
  });
  expect([count(player, Shards), currencies[2]]).toEqual([5, 3]);
});

test.each<[name: string, command: Asked, code: number, num: number, err: number]>([
  ['more than there are', 'useReveal', 30000002, 999, 10006],
  ['too few pieces', 'compose', Shards, 4, 10006],
  ['none', 'useProp', 30000002, 0, 1],
  ['less than none', 'useProp', 30000002, -5, 1],
  ['a pack without a choice', 'useProp', Choice, 1, 1],
  ['what is no pack', 'useProp', Scroll, 1, 1],
  ['an unknown item', 'compose', 7, 1, 1],
])('nothing is taken for %s', (_, command, code, num, err) => {
  const player = newPlayer();
  const before = JSON.stringify(player.get(Bag).items);
  expect(ask(player, command, { code, num }).err).toBe(err);
  expect(JSON.stringify(player.get(Bag).items)).toBe(before);
});

test.each([
  ['summoner', 30000024, { skins: [{ code: 1002 }] }],
  ['hero', 30000051, { heroSkins: [{ code: 220401 }] }],
])('a pattern becomes a skin of the %s', (_, code, rewardInfo) => {
  const player = newPlayer();
  give(player, [[3, code, 1]]);
  expect(ask(player, 'useProp', { code, num: 1 })).toMatchObject({ rewardInfo });
  expect(count(player, code)).toBe(0);
});

test('what expires first goes first', () => {
  const cake = 30000026;
  const player = newPlayer();
  const expireAt = player.get(Bag).items.find(({ code }) => code === cake)!.expireAt;
  give(player, [[3, cake, 4]]);
  expect(ask(player, 'useProp', { code: cake, num: 7 })).toMatchObject({
    costInfo: { items: [{ num: 6, expireAt }, { num: 1 }] },
  });
});
