import { beforeEach, expect, test } from 'vitest';
import { InvasionRun } from '../../../../world/game/dungeon/InvasionRun';
import { InvasionTalents } from '../../../../world/game/dungeon/InvasionTalents';
import type { Player } from '../../../../world/game/server/Player';
import { line, playInWorld } from '../../../../world/game/server/testing';
import { veteran } from '../../../../world/states/veteran';
import { AgentEventType } from '../../../boot/login/AgentEventType';
import { AgentMgr } from '../../../boot/login/AgentMgr';
import { toast } from '../../../core/open/toast';
import { ServerClock } from '../../../core/time/ServerClock';
import { clock } from '../../../engine/headless/drivers';
import { tap } from '../../../engine/headless/touch';
import { NetSession } from '../../../net/session/NetSession';
import { enterGame } from '../../../testing';
import { CommonTipsDialog } from '../../../ui/common/dialog/CommonTipsDialog';
import { ScrollListView } from '../../../ui/list/ScrollListView';
import { openView } from '../../../ui/view/testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { CanyonModule } from '../CanyonModule';
import { CanyonMsg } from '../CanyonMsg';
import { CanyonView } from '../CanyonView';
import { CanyonBuffItem } from './CanyonBuffItem';
import { CanyonBuffListPopup } from './CanyonBuffListPopup';
import { CanyonSelectBuffPopup } from './CanyonSelectBuffPopup';

beforeEach(() => {
  ServerClock.Ins.zoneShift = 8 * 3600;
  clock.set(Date.parse('2026-01-21T12:00+08:00')); // a Wednesday
});

let player: Player;

const tell = () => player.push(CanyonMsg, 'buffPush', player.get(InvasionTalents).state);

/** With so many talents to choose since four seconds, the player comes to the entrance. */
function offer(times = 1): void {
  player = enterGame(veteran);
  for (let i = 0; i < times; i++) player.get(InvasionTalents).offer();
  tell();
  clock.advance(3.5);
  openView(CanyonView);
  clock.advance(0.5);
}

const popup = () => UIMgr.Ins.getView(CanyonSelectBuffPopup)!;
const isShown = () => UIMgr.Ins.isShown(CanyonSelectBuffPopup);
const owned = () => CanyonModule.Ins.buffList.map(({ id }) => id);

/** What the cards offer; a star marks the chosen one. */
const cards = () =>
  [1, 2, 3].map(i => {
    const { data, selected } = popup().c(`item0${i}`, CanyonBuffItem);
    return `${data?.info.id}${selected ? '*' : ''}`;
  });

function tapOn(...names: string[]): void {
  for (const name of names) {
    tap(popup().g(name));
    clock.advance(0.3);
  }
}

test('the player chooses a talent of each offer, whatever else arrives meanwhile', () => {
  offer(2);
  expect([cards(), popup().c('countdown', GameLabel).string]).toEqual([['9101', '9111', '9121'], '6秒后自动选择']);
  tapOn('item01', 'item02');
  tell();
  clock.advance(1);
  expect(cards()).toEqual(['9101', '9111*', '9121']);
  tapOn('confirmBtn');
  clock.advance(3);
  expect(cards()).toEqual(['9112', '9121', '9131']);
  tapOn('item03', 'confirmBtn');
  clock.advance(2);
  expect([owned(), isShown()]).toEqual([[9111, 9131], false]);
});

test('who takes too long gets what the server chooses', () => {
  offer();
  const list = openView(CanyonBuffListPopup).c('talents', ScrollListView<CanyonBuffItem>);
  clock.advance(10);
  expect([owned(), isShown(), list.items.length]).toEqual([[9101], false, 1]);
});

test('the next offer comes when the answer to a choice was lost with the connection', () => {
  offer(2);
  line.delay = Number.POSITIVE_INFINITY;
  tapOn('item02', 'confirmBtn');
  NetSession.Ins.fail();
  clock.advance(2);
  line.delay = 0;
  playInWorld();
  AgentMgr.Ins.emit(AgentEventType.EnterGameOk);
  clock.advance(2);
  expect([owned(), cards()]).toEqual([[9111], ['9112', '9121', '9131']]);
});

test('when the server says nothing at all, a tap leads back to the game', () => {
  offer();
  const beside = { x: 20, y: 20 };
  tap(beside);
  clock.advance(1);
  const before = isShown();
  line.delay = Number.POSITIVE_INFINITY;
  clock.advance(10);
  tap(beside);
  clock.advance(1);
  expect([before, isShown()]).toEqual([true, false]);
});

test.each([
  [4, ['通关第5波开启'], []],
  [5, [], [9101, 9111]],
])('who has won %i waves may take all talents at once, or not yet', (best, toasts, talents) => {
  offer(2);
  const heard: string[] = [];
  toast.show = text => void heard.push(text);
  player.get(InvasionRun).best = best;
  CanyonModule.Ins.info!.bestStageId = best;
  tapOn('takeAllBtn');
  const question = UIMgr.Ins.getView(CommonTipsDialog);
  if (question) tap(question.g('confirmBtn'));
  clock.advance(1);
  expect([heard, owned(), UIMgr.Ins.isShown('CanyonBuffRewardPopup'), isShown()]).toEqual([
    toasts,
    talents,
    talents.length > 0,
    !talents.length,
  ]);
});
