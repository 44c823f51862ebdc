import { expect, test, vi } from 'vitest';
import { LoginFlowEventType } from '../../boot/config/LoginFlowEventType';
import { LoginFlow } from '../../boot/login/LoginFlow';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { openView } from '../../ui/view/testing';
import '../../features';
import { MiniTowerGameView } from './MiniTowerGameView';
import { drop } from './testing';

function begin() {
  const view = openView(MiniTowerGameView);
  const stage = view['stage'];
  tap(view.g('startBtn'));
  const seen = () => [view['number'].string, view['startPanel'].active, view['verdict'].string];
  return { view, stage, game: stage.game, seen };
}

test('ten floors make the tower, and the way on leads to the login', () => {
  const { view, stage, seen } = begin();
  for (let i = 0; i < 9; i++) drop(stage, i % 2 ? 30 : -30);
  expect(seen()).toEqual(['9', false, '']);
  drop(stage);
  expect(seen()).toEqual(['10', true, '恭喜！10层高塔落成']);
  const toLogin = vi.fn();
  LoginFlow.Ins.on(LoginFlowEventType.ShowLoginScene, toLogin, toLogin);
  tap(view.g('skipBtn'));
  clock.advance(1);
  expect([view.isShown, toLogin.mock.calls.length]).toEqual([false, 1]);
});

test('the first block that is lost ends the game, and the next one begins from the ground', () => {
  const { view, stage, seen } = begin();
  drop(stage);
  drop(stage);
  drop(stage, 130);
  expect(seen()).toEqual(['2', true, '差一点！建成了2层']);
  tap(view.g('startBtn'));
  drop(stage);
  expect(seen()).toEqual(['1', false, '差一点！建成了2层']);
});

test('the time runs out', () => {
  const { seen } = begin();
  clock.advance(179);
  expect(seen()[1]).toBe(false);
  clock.advance(2);
  expect(seen()).toEqual(['0', true, '差一点！建成了0层']);
});
