/*
 * Plays whole games on the headless engine, with taps and drags in place of a finger, first in the
 * window before the login and then on the festival page. `eat` steers to food until the points are
 * reached, and `crash` goes straight on until the game ends. Food may lie on that last way, so the
 * tests compare with the score that `crash` returns, not with the points they asked for.
 */
import { expect, test, vi } from 'vitest';
import { line } from '../../../world/game/server/testing';
import { openActPage } from '../../activity/hall/testing';
import { LoginFlowEventType } from '../../boot/config/LoginFlowEventType';
import { LoginFlow } from '../../boot/login/LoginFlow';
import { GameMgr } from '../../boot/session/GameMgr';
import { toast } from '../../core/open/toast';
import { EATYE } from '../../data/EATYE';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { enterGame, nextDay } from '../../testing';
import { openView } from '../../ui/view/testing';
import { UIMgr } from '../../ui/view/UIMgr';
import { GameLabel } from '../../ui/widgets/GameLabel';
import { ActScoreResultView } from '../score/ActScoreResultView';
import { ActScoreTierPopup } from '../score/ActScoreTierPopup';
import type { ActSnakeScoreView } from './ActSnakeScoreView';
import { SnakeGameView } from './SnakeGameView';
import { crash, eat } from './testing';

test('before the login a snake eats and grows until it hits something; after a while the player may go on', () => {
  const view = openView(SnakeGameView);
  const { board } = view;
  const login = vi.fn();
  LoginFlow.Ins.on(LoginFlowEventType.ShowLoginScene, login, login);
  tap(view.g('startBtn'));
  eat(board, 12);
  // Three pieces at the start and one for each of the 12 points make 15.
  expect([board.score, board.isPlaying, board.snake['pieces'].length]).toEqual([12, true, 15]);
  const score = crash(board);
  clock.advance(1);
  expect([view.g('startPanel').active, view.c('verdict', GameLabel).string]).toEqual([true, `本次得分：${score}分`]);
  // The skip timer has run since the window was shown, so 30 more seconds are enough however long
  // the game took.
  clock.advance(30);
  tap(view.skipBtn.node);
  clock.advance(1);
  expect([login.mock.calls.length, UIMgr.Ins.isOpen(SnakeGameView)]).toEqual([1, false]);
});

const openPage = () => openActPage<ActSnakeScoreView>(EATYE.Act354);

test('while nobody can steer, the snake does not run into the hedge', () => {
  enterGame();
  const { startBtn, board } = openPage();
  tap(startBtn.node);
  eat(board, 1);
  // `eat` has lifted the finger, but the snake keeps its course, so it would leave this place if
  // the board went on.
  const { place } = board.snake;
  // The board cuts a long frame to 0.1 s. At a speed of 3 that is 18 units, within the 30 allowed
  // below; the full 5 s would be 900.
  engine.step(5); // the phone was busy
  // A covered board skips its whole update, so these ten seconds must not move the snake.
  openView(ActScoreTierPopup, []);
  clock.advance(10);
  UIMgr.Ins.close(ActScoreTierPopup);
  GameMgr.Ins.reconnect();
  clock.advance(10);
  expect([board.isPlaying, board.snake.place.distance(place) < 30]).toEqual([true, true]);
});

test('in a festival the snake pays by its points, some times a day', () => {
  enterGame();
  const page = openPage();
  const text = (name: string) => page.c(name, GameLabel).string;
  const play = (points: number) => {
    tap(page.startBtn.node);
    eat(page.board, points);
    const score = crash(page.board);
    clock.advance(1);
    return score;
  };
  // Lies between the tiers of 5 and 10, so that one is reached and the next is not, even with up
  // to three more fruits on the way to the crash.
  const score = play(6);
  expect(UIMgr.Ins.getView(ActScoreResultView)!.c('title', GameLabel).string).toBe(`恭喜达到${score}分`);
  expect([text('number'), text('attempts')]).toEqual([`${score}分`, '剩余次数4次']);
  UIMgr.Ins.close(ActScoreResultView);
  tap(page.rewardBtn.node);
  clock.advance(1);
  const { list } = UIMgr.Ins.getView(ActScoreTierPopup)!;
  expect(list.items.slice(0, 2).map(({ text, state }) => text + state)).toEqual(['5分已领取', '10分未达成']);
  UIMgr.Ins.close(ActScoreTierPopup);
  clock.advance(1);

  const told = vi.spyOn(toast, 'show');
  // One of five attempts is gone. Four of these rounds use up the rest, and the fifth is refused:
  // there `crash` returns at once, since no game is running.
  for (let i = 0; i < 5; i++) {
    play(0);
    UIMgr.Ins.close(ActScoreResultView);
    clock.advance(1);
  }
  expect([page.board.isPlaying, told.mock.lastCall]).toEqual([false, ['今日次数已用完']]);
  nextDay();
  clock.advance(1);
  expect(text('attempts')).toBe('剩余次数5次');
});

test('after the last play of the day nobody can begin another one, also when its answer gets lost', () => {
  enterGame();
  const page = openPage();
  const play = ({ startBtn, board }: ActSnakeScoreView) => {
    tap(startBtn.node);
    crash(board);
    clock.advance(1);
    UIMgr.Ins.close(ActScoreResultView);
    clock.advance(1);
  };
  for (let i = 0; i < 4; i++) play(page);
  // From here no answer arrives, so the fifth play ends without its result and the start panel
  // stays hidden.
  line.delay = Number.POSITIVE_INFINITY;
  play(page);
  line.delay = 0.1;
  expect(page.g('startPanel').active).toBe(false);
  UIMgr.Ins.close('ActGroupView');
  const again = openPage();
  // Neither a tap right after reopening nor one ten seconds later may start a game.
  for (const seconds of [0, 10]) {
    clock.advance(seconds);
    tap(again.startBtn.node);
    expect([again.board.isPlaying, again.c('attempts', GameLabel).string]).toEqual([false, '剩余次数0次']);
  }
});
