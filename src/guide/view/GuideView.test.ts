import { expect, test } from 'vitest';
import { Guides } from '../../../world/game/guide/guide';
import { fitDesign } from '../../boot/start/fitDesign';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { tap } from '../../engine/headless/touch';
import { Vec2 } from '../../engine/math';
import { Node } from '../../engine/Node';
import { UIMgr } from '../../ui/view/UIMgr';
import { teach } from '../testing';
import { GuideHand } from './GuideHand';
import { GuideView } from './GuideView';

const CHEST = { targetFormula: 'nodeRect(HangupView,incomeBtn)' };
const chest = () => UIMgr.Ins.getView('HangupView')!.g('incomeBtn');
const view = () => UIMgr.Ins.getView(GuideView)!;
const BESIDE = { x: 300, y: 700 };

/** Where a part of the view is, in the world. */
const placeOf = (name: string) => {
  const { x, y } = view().g(name).worldRect().center;
  return [Math.round(x), Math.round(y)];
};
const middleOf = (node: Node) => {
  const { x, y } = node.worldRect().center;
  return [Math.round(x), Math.round(y)];
};

test('a touch on the target reaches the game, and the step knows of it', () => {
  const { guide } = teach([{}], CHEST);
  for (const _ of [1, 2]) tap(chest());
  clock.advance(1);
  expect([UIMgr.Ins.isShown('HangupIncomePanel'), [...guide.flows.get(1)!.touchedSteps]]).toEqual([true, [1]]);
});

test('a touch beside it ends there, and is shown the target: everything else goes dark', () => {
  const { guide } = teach([{}], CHEST);
  const shell = view().g('shell');
  tap(UIMgr.Ins.getView('HangupView')!.g('head'));
  clock.advance(0.15);
  const half = shell.opacity;
  tap(BESIDE);
  guide.checkGuide(true);
  expect(shell.opacity).toBeGreaterThan(half); // and doesn't begin anew
  clock.advance(0.2);
  expect([UIMgr.Ins.isOpen('RoleDetailView'), shell.opacity, placeOf('rim')]).toEqual([false, 255, middleOf(chest())]);
  const [left, right, above, below] = ['Left', 'Right', 'Above', 'Below'].map(side =>
    view().g(`dark${side}`).worldRect(),
  );
  const free = chest().worldRect();
  const edges = [left!.right, right!.x, above!.y, below!.top];
  expect(edges.map(Math.round)).toEqual([free.x, free.right, free.top, free.y].map(Math.round));
});

test.each([
  ['', CHEST],
  [' even when there is nothing to touch', { targetFormula: 'nodeRect(HangupView,nowhere)' }],
])('after ten touches beside the target the player may leave, for good%s', (_, step) => {
  const { player, guide } = teach([{}], step);
  const skip = view().g('skipBtn');
  for (let touches = 0; touches < 9; touches++) tap(BESIDE);
  guide.checkGuide(true); // something has changed, and the step is shown anew
  expect(skip.activeInHierarchy).toBe(false);
  tap(BESIDE);
  tap(skip);
  clock.advance(5);
  expect([UIMgr.Ins.isOpen('GuideView'), guide.pendingFlows, [...player.get(Guides).finished]]).toEqual([
    false,
    [],
    ['1'],
  ]);
  tap(chest());
  clock.advance(1);
  expect(UIMgr.Ins.isShown('HangupIncomePanel')).toBe(true);
});

test('who has left a lesson may leave the next one at once', () => {
  const { player } = teach([{}, { id: 2, order: 2, pre: 1 }], CHEST);
  for (let touches = 0; touches < 10; touches++) tap(BESIDE);
  for (const _ of [1, 2]) {
    tap(view().g('skipBtn'));
    clock.advance(5);
  }
  expect([UIMgr.Ins.isOpen('GuideView'), [...player.get(Guides).finished]]).toEqual([false, ['1', '2']]);
});

test('hand, text and hole follow the target, also when the phone is turned', () => {
  fitDesign();
  teach([{}], { ...CHEST, tip: '[1,"点这里",[0,300]]' });
  expect(placeOf('arrivalRing')).toEqual(middleOf(chest()));
  chest().x -= 200;
  clock.advance(1);
  expect(placeOf('arrivalRing')).toEqual(middleOf(chest()));
  engine.resize(844, 390);
  clock.advance(1);
  const [, y] = middleOf(chest()) as [number, number];
  expect([placeOf('arrivalRing'), placeOf('tips1')[1]]).toEqual([middleOf(chest()), y + 300]);
});

test('a text stays on the screen, and away when the step has none', () => {
  teach([{}], { ...CHEST, tip: '[1,"点这里",[300,0]]' });
  expect(view().g('tipPlate').worldRect().right).toBeLessThan(720);
  teach([{}], CHEST);
  expect(view().g('tips1').position).toMatchObject({ x: -3333, y: -3333 });
});

test.each([
  [1, 0, 0, -335],
  [2, 0, -250, -200],
  [3, 601, -250, -150],
  [0, 0, 0, undefined],
  [4, 0, 0, undefined],
])('a hand of type %i at %i, %i', (type, x, y, angle) => {
  const [hand, ring] = [new Node('hand'), new Node('ring')];
  engine.root.addChild(hand);
  new GuideHand(hand, ring).point(type, new Vec2(x, y));
  clock.advance(0.5);
  expect(hand.active ? hand.angle : undefined).toBe(angle);
});

test('a quick touch meets the step that is due by now, or none', () => {
  const { guide } = teach([{}], CHEST);
  guide.evaluator.setVar('one', 1);
  tap(chest());
  expect([...guide.flows.get(1)!.touchedSteps]).toEqual([2]);
  clock.advance(1);
  UIMgr.Ins.close('HangupIncomePanel');
  clock.advance(1);
  guide.evaluator.setVar('two', 1);
  tap(UIMgr.Ins.getView('HangupView')!.g('head'));
  clock.advance(1);
  expect(UIMgr.Ins.isShown('RoleDetailView')).toBe(true);
});
