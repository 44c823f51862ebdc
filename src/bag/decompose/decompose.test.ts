/*
 * Takes things apart through the real proxy and popup, while rules registered here with `scraps`
 * answer on the world's side. The tests then compare three places: what the rules took, what the
 * module announced, and what the bag holds. `player`, `taken` and `heard` are shared and set anew
 * before each test, so the order of the tests doesn't matter to them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Bag } from '../../../world/game/bag/bag';
import { decompose, scraps } from '../../../world/game/bag/decompose';
import type { Player } from '../../../world/game/server/Player';
import { answerNext } from '../../../world/game/server/testing';
import { EntityType } from '../../data/EntityType';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { NetSession } from '../../net/session/NetSession';
import { enterGame } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { BagModule } from '../BagModule';
import { DecomposeModule } from './DecomposeModule';
import { DecomposeModuleEventType } from './DecomposeModuleEventType';
import { DecomposePopup } from './DecomposePopup';
import { DecomposeProxy } from './DecomposeProxy';

/** Newcomers have none. */
const JADE = 30000291;
/** A kind that only this test takes apart: each one gives 5 of it. */
const kind = EntityType.Toy;
const request = { kind, firstUuids: [{ uuid: 'a', num: 2 }] };
let taken: string[];

scraps(kind, {
  // Two pieces of 'a' bring `[3, JADE, 10]`. A request without `firstUuids` brings an empty list,
  // which the first test uses.
  partsOf: (_player, { firstUuids = [] }) =>
    firstUuids.some(({ uuid }) => uuid === 'gone') ? undefined : firstUuids.map(({ num }) => [3, JADE, 5 * num]),
  take(_player, { firstUuids = [] }) {
    // Notes the uuid once per request, whatever its `num`, so a second 'a' would mean that a
    // second request got through.
    taken.push(...firstUuids.map(({ uuid }) => uuid));
    return {};
  },
});

let player: Player;
/** What the module announces. */
let heard: unknown[];
beforeEach(() => {
  player = enterGame();
  taken = [];
  heard = [];
  const { Ins: module } = DecomposeModule;
  module.on(DecomposeModuleEventType.Done, () => void heard.push('done'), heard);
  module.on(DecomposeModuleEventType.Preview, (_, [gains]: [object[]]) => void heard.push(gains), heard);
});

test('the player sees what things would bring, and then gets it', () => {
  DecomposeProxy.Ins.preview(request);
  // Nothing is named here, yet an answer must come: the module announces an empty list.
  DecomposeProxy.Ins.preview({ kind });
  // `taken` is still empty: a preview only tells, it takes nothing away.
  expect([heard, taken]).toMatchObject([[[{ kind: 3, code: JADE, num: 10 }], []], []]);
  // Drops the two previews, so that only what `decompose` brings is compared below.
  heard.length = 0;
  DecomposeProxy.Ins.decompose(request, () => heard.push('called'));
  clock.advance(1);
  UIMgr.Ins.close('RewardPopup');
  clock.advance(1);
  // 'done' before 'called' pins the order in the proxy. The two tens are 2 pieces at 5 each, once
  // in the server's bag and once in the client's copy.
  expect([heard, taken, player.get(Bag).count(JADE), BagModule.Ins.itemCount(JADE)]).toEqual([
    ['done', 'called'],
    ['a'],
    10,
    10,
  ]);
});

test('the question stays open until the things are gone', () => {
  const closeCB = vi.fn();
  const view = openView(DecomposePopup, { rewards: [[3, JADE, 10]], request, closeCB });
  // Only the next answer is an error. The popup must then stay open, without a call of `closeCB`
  // and without a word from the module.
  answerNext(decompose, 'decompose', { err: 1 });
  tap(view.g('confirmBtn'));
  clock.advance(1);
  expect([view.isOpen, closeCB.mock.calls.length, heard]).toEqual([true, 0, []]);
  // the answer comes after the request's time is over
  vi.spyOn(NetSession.Ins['pending'], 'get').mockReturnValueOnce(undefined);
  tap(view.g('confirmBtn'));
  clock.advance(1);
  // One 'a' is right after two taps, because the refused request never took anything.
  expect([view.isOpen, closeCB.mock.calls.length, taken]).toEqual([false, 1, ['a']]);
});

test('two taps before the answer take the things apart once', () => {
  const { client } = player;
  const held: unknown[] = [];
  // What the server sends to the client is held back, so the first request is still waiting when
  // the second is made.
  const send = vi.spyOn(client!, 'send').mockImplementation(message => void held.push(message));
  for (let i = 0; i < 2; i++) DecomposeProxy.Ins.decompose(request);
  send.mockRestore();
  // One uuid and one held message: the second call neither reached the rules nor got an answer of
  // its own.
  expect([taken, held.length]).toEqual([['a'], 1]);
});

test('each price has its icon, however many there were before', () => {
  // The popup is opened with one price, then two, then none, so the list has to grow and to shrink
  // to nothing.
  const open = (...consume: number[][]) =>
    openView(DecomposePopup, { rewards: [], consume, request }).consume.items.length;
  expect([open([1, 1, 5]), open([1, 1, 5], [1, 2, 50]), open()]).toEqual([1, 2, 0]);
});
