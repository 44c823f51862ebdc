import { expect, test } from 'vitest';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { Node } from '../../engine/Node';
import { HookStateType } from './HookStateType';
import { ItemDropEffect, type TowerGame, TowerGameEvent } from './ItemDropEffect';

const FRAME = 1 / 60;

/** A stage 1000 high with a tower whose top is at (0, -300); a block is 100 wide and 80 high. */
function play() {
  const values = new Map<string, unknown>([
    [HookStateType.playing, true],
    [HookStateType.floorCount, 0],
  ]);
  const log: unknown[] = [];
  const landLine = new Node('line');
  landLine.y = -300;
  const game: TowerGame = {
    code: 1071,
    landLine,
    getVal: <T>(key: HookStateType, byDefault?: T) => (values.get(key) ?? byDefault) as T,
    perFrame: value => value * FRAME,
    swingPhase: () => 1,
    sway: () => 3,
    scrollStep: convert => convert(100),
    startTimer: name => void log.push(name),
    animate: (_name, [[, to] = [0, 0]], apply) => apply(to),
    addScore: () => void values.set(HookStateType.floorCount, 1),
    recordLanding: x => void log.push(x),
    watchBlock() {},
    fail: () => void log.push('fail'),
    emit: (type, ...args) => void log.push([TowerGameEvent[type], ...args]),
  };
  const node = new Node('block_1');
  node.setAnchor(0.5, 1);
  engine.root.addChild(node);
  const block = node.addComponent(ItemDropEffect);
  block.game = game;
  block.config = { blockWidth: 100, blockHeight: 80, ropeHeight: 200, EvnHeight: 1000 };
  const run = (seconds: number) => {
    for (let time = 0; time < seconds; time += FRAME) {
      clock.advance(FRAME);
      block.step();
    }
  };
  const release = (x: number) => {
    node.setPosition(x, 100);
    block.hookState = HookStateType.RELEASE;
  };
  return { block, node, game, values, log, run, release };
}

test('the block hangs from the hook at its angle', () => {
  const { node, values, run } = play();
  values.set(HookStateType.swingAmp, Math.PI / 6);
  values.set(HookStateType.hookY, 500);
  run(FRAME);
  expect([node.x, node.y]).toEqual([expect.closeTo(-100), expect.closeTo(500 - 200 * Math.cos(Math.PI / 6) + 10)]);
});

test.each([
  ['in the middle', 4, true],
  ['beside the middle', -6, false],
  ['just held', 50, false],
])('a block lands %s', (_, x, isPerfect) => {
  const { block, node, game, log, run, release } = play();
  release(x);
  while (block.hookState !== HookStateType.LAND) run(FRAME);
  expect([node.x, node.y, game.landLine.x, game.landLine.y]).toEqual([x, -220, x, -220]);
  expect(log).toEqual(['bgScroll', 'blockScroll', 'lineScroll', x, ['Landed', 1071, 1, isPerfect]]);
});

test('a landed block sinks and sways with the tower, but not while that falls over', () => {
  const { block, node, values, run, release } = play();
  release(0);
  while (block.hookState !== HookStateType.LAND) run(FRAME);
  run(FRAME);
  expect([node.x, node.y]).toEqual([3, -270]);
  values.set(HookStateType.collapsing, true);
  run(FRAME);
  expect([node.x, node.y]).toEqual([3, -270]);
});

test.each([
  ['left', -60, HookStateType.TIP_LEFT, 1],
  ['right', 60, HookStateType.TIP_RIGHT, -1],
])('a block that hangs over to the %s rolls over that edge and out of the stage', (_, x, state, turn) => {
  const { block, node, log, run, release } = play();
  release(x);
  while (block.hookState !== state) run(FRAME);
  run(0.05);
  expect(Math.sign(node.angle)).toBe(turn);
  run(3);
  expect(Math.abs(node.x)).toBeGreaterThan(100);
  expect(Math.sign(node.x)).toBe(Math.sign(x));
  expect([block.hookState, node.active, log]).toEqual([HookStateType.OUT, false, ['fail']]);
});

test('a block that misses falls straight out of the stage', () => {
  const { block, node, log, run, release } = play();
  release(150);
  run(3);
  expect([node.x, block.hookState, log]).toEqual([150, HookStateType.OUT, ['fail']]);
});
