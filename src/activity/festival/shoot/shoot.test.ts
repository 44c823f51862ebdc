import { expect, test, vi } from 'vitest';
import { activity } from '../../../../world/game/activity/activity';
import { answerNext } from '../../../../world/game/server/testing';
import { DAY } from '../../../core/time/calendar';
import { TimeMgr } from '../../../core/time/TimeMgr';
import { EATYE } from '../../../data/EATYE';
import { Graphics } from '../../../engine/components/Graphics';
import { engine } from '../../../engine/Engine';
import { clock } from '../../../engine/headless/drivers';
import { drag, press, release, tap } from '../../../engine/headless/touch';
import { Vec2 } from '../../../engine/math';
import { Node } from '../../../engine/Node';
import { ActScoreResultView } from '../../../minigame/score/ActScoreResultView';
import { enterGame } from '../../../testing';
import { UIMgr } from '../../../ui/view/UIMgr';
import { GameLabel } from '../../../ui/widgets/GameLabel';
import { ActModule } from '../../ActModule';
import { ActModuleEventType } from '../../ActModuleEventType';
import { openActPage } from '../../hall/testing';
import type { ActShootView } from './ActShootView';
import { EllipseHitArea } from './EllipseHitArea';
import type { ShootGame } from './ShootGame';
import { sampleShoot } from './sampleShoot';
import type { ShootLevel } from './shooting';
import { todaysLevels } from './todaysLevels';

test.each([
  ['at the lower edge', [0, -49], true, [0, -49]],
  ['inside', [60, -30], true, [60, -30]],
  ['above the middle line', [30, 10], false, [30, 0]],
  ['far beside it', [170, 40], false, [100, 0]],
  ['below it', [0, -90], false, [0, -50]],
  ['outside, on the way to the edge', [120, -80], false, [60, -40]],
])('the player can stand only in the lower half of the ellipse: %s', (_, [x, y], isIn, held) => {
  const node = new Node();
  engine.root.addChild(node);
  node.addComponent(Graphics);
  const area = node.addComponent(EllipseHitArea);
  area.setEllipse(100, 50);
  const place = area.hold({ x: x!, y: y! });
  expect([area.isIn({ x: x!, y: y! }), [Math.round(place.x), Math.round(place.y)]]).toEqual([isIn, held]);
});

const page = () => {
  enterGame();
  return openActPage<ActShootView>(EATYE.Act3017);
};

/** Leads the kicker to that place, seen from the ball, and lets go. */
function shoot({ player, ball, scene }: ShootGame, x: number, y: number, wait = () => clock.advance(1.9)): void {
  const { node } = player;
  const finger = node.toWorld(node.localRect().center);
  press(finger);
  drag(finger.add(scene.toWorld(new Vec2(x, y).add(ball.node))).sub(scene.toWorld(node)));
  release();
  wait();
}

/** The keeper stands a little to the right of the middle. Ten places right of it is a defender. */
const level = (blocker = 0, wind = 0): ShootLevel => [
  0,
  [0, -0.7],
  1.4,
  [[], [], [0, blocker]],
  [[0, 1], 0],
  [wind, 0],
];

test.each([
  ['beside the keeper', -150, -30, level(), true],
  ['at the keeper', -20, -30, level(), false],
  ['at the keeper, but the wind carries it away', -20, -30, level(0, 0.3), true],
  ['beside the keeper, but the wind carries it back', -150, -30, level(0, -0.3), false],
  ['at a post', -210, -10, level(), false],
  ['past the goal', -260, -10, level(), false],
  ['at a defender', -150, -60, level(1), false],
  ['over a small defender', -150, -30, level(3), true],
  ['at one who jumps', -150, -30, level(2), false],
  ['below one who jumps', -150, -80, level(2), true],
])('a shot %s', (_, x, y, level, isGoal) => {
  const { board, startBtn } = page();
  tap(startBtn.node);
  const onEnd = vi.fn();
  board.evn.startLevel(level, onEnd);
  shoot(board.evn, x, y);
  expect(onEnd.mock.calls).toEqual([[isGoal]]);
});

test('the keeper is no quicker on a slow phone', () => {
  const { board, startBtn } = page();
  tap(startBtn.node);
  const onEnd = vi.fn();
  board.evn.startLevel(level(), onEnd);
  shoot(board.evn, -90, -30, () => {
    for (let frame = 0; frame < 30; frame++) engine.step(0.2);
  });
  expect(onEnd.mock.calls).toEqual([[true]]);
});

/** Five times the same level. */
function start({ board, startBtn }: ActShootView): void {
  board.setup(Array.from({ length: 5 }, () => level()));
  tap(startBtn.node);
}

test('a run ends after five goals or three misses, and pays by its goals', () => {
  const view = page();
  const { board } = view;
  const text = (name: string) => view.c(name, GameLabel).string;
  const play = (...shots: readonly number[]) => {
    start(view);
    for (const x of shots) shoot(board.evn, x, -30);
    const result = UIMgr.Ins.getView(ActScoreResultView)?.c('title', GameLabel).string;
    UIMgr.Ins.close(ActScoreResultView);
    clock.advance(1);
    return [result, text('number'), text('attempts')];
  };
  const [GOAL, MISS] = [-150, -20];
  expect(play(GOAL, MISS, GOAL, MISS, MISS)).toEqual(['恭喜达到2关', '2', '剩余次数:2次']);
  expect(play(GOAL, GOAL, GOAL, MISS, GOAL, GOAL)).toEqual(['恭喜达到5关', '5', '剩余次数:1次']);

  expect(play(GOAL, MISS)).toEqual([undefined, '5', '剩余次数:1次']);
  ActModule.Ins.emit(ActModuleEventType.DataUpdated, EATYE.Act3017);
  expect([text('lb_name'), board.evn.scene.opacity]).toEqual(['第2关（共5关）', 255]);
  UIMgr.Ins.close('ActGroupView');
  clock.advance(1);
  const again = openActPage<ActShootView>(EATYE.Act3017);
  expect([again.g('startPanel').active, again.c('attempts', GameLabel).string]).toEqual([true, '剩余次数:1次']);
});

test('after a refused run the player can begin again', () => {
  const view = page();
  answerNext(activity, 'actionNotifyFirst', { err: 1 });
  start(view);
  for (let i = 0; i < 3; i++) shoot(view.board.evn, -20, -30);
  expect([view.g('startPanel').active, view.c('attempts', GameLabel).string]).toEqual([true, '剩余次数:3次']);
});

test.each([
  ['first', 0, [1, 2, 3, 4, 5]],
  ['third', 2, [11, 12, 13, 14, 15]],
  ['seventh, with too few levels', 6, [31, 32, 32, 32, 32]],
  ['eighth', 7, [1, 2, 3, 4, 5]],
])('each day of the week has its own levels: the %s', (_, days, numbers) => {
  enterGame();
  const [, , , game] = sampleShoot;
  const levels = todaysLevels([32, 0, 0, game], TimeMgr.Ins.serverTime() - days * DAY);
  expect(levels.map(level => game[1].indexOf(level) + 1)).toEqual(numbers);
});
