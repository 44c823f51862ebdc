import { beforeEach, expect, test, vi } from 'vitest';
import { ViewLayerType } from '../../../core/enums/ViewLayerType';
import { FunctionOpenMgr } from '../../../core/open/FunctionOpenMgr';
import { openCheck } from '../../../core/open/openRules';
import { RedDotKey } from '../../../data/RedDotKey';
import { Label } from '../../../engine/components/Label';
import { clock } from '../../../engine/headless/drivers';
import { Node } from '../../../engine/Node';
import { startUI } from '../../view/testing';
import { GameSprite } from '../../widgets/GameSprite';
import { DataReadyStep, RedDotMgr } from './RedDotMgr';
import type { DotCheck } from './RedDotNode';

const { MenuHero: MENU, HeroRoster: GROUP, HeroFreeSlot: LEAF, HeroShardCompose: OTHER } = RedDotKey;
let dots: RedDotMgr;
let button: Node;

beforeEach(() => {
  dots = RedDotMgr.Ins;
  button = addNode(startUI().getLayerNode(ViewLayerType.Window)!);
});

function addNode(parent: Node): Node {
  const node = new Node('button');
  node.setSize(100, 60);
  parent.addChild(node);
  return node;
}

const countOf = (key: number) => dots.getDotNode(key).dotCount;

/** The dots that are drawn below a node, each with its text. */
function shownOn(node: Node): string[] {
  clock.advance(0.1);
  const badges = node.getComponentsInChildren(GameSprite).filter(sprite => sprite.node.activeInHierarchy);
  return badges.map(badge => {
    const label = badge.node.getComponentsInChildren(Label).find(text => text.node.activeInHierarchy);
    return label?.string ?? '';
  });
}

test.each<{ what: string; check: DotCheck; count: number }>([
  { what: 'a number counts', check: () => 3, count: 3 },
  { what: 'yes is one', check: () => true, count: 1 },
  { what: 'below 0 is none', check: () => -5, count: 0 },
  { what: 'no answer is none', check: () => {}, count: 0 },
])('$what', ({ check, count }) => {
  dots.registerDotCheck(LEAF, check);
  dots.refreshDot(LEAF);
  expect([countOf(LEAF), dots.hasDot(LEAF)]).toEqual([count, count > 0]);
});

test('a parent adds up its own count, that of its leaves, and one for each group', () => {
  dots.addDotChildren(MENU, [GROUP, LEAF, 0]);
  dots.addDotChildren(GROUP, OTHER);
  dots.registerDotCheck(OTHER, () => 10);
  dots.registerDotCheck(LEAF, () => 3);
  const own = vi.fn(() => 2);
  dots.registerDotCheck(MENU, own);
  dots.refreshDot(MENU, 77);
  expect([countOf(MENU), countOf(GROUP), own.mock.calls]).toEqual([6, 10, [[77]]]);
});

test('a change climbs up by the stored counts, without asking anybody else', () => {
  let count = 1;
  dots.addDotChildren(MENU, [GROUP, LEAF]);
  dots.addDotChildren(GROUP, OTHER);
  dots.registerDotCheck(OTHER, () => count);
  const leaf = vi.fn(() => 5);
  dots.registerDotCheck(LEAF, leaf);
  dots.refreshDot(LEAF);
  dots.refreshDot(OTHER);
  expect([countOf(MENU), leaf.mock.calls.length]).toEqual([6, 1]);
  count = 0;
  dots.refreshDot(OTHER);
  expect([countOf(MENU), countOf(GROUP)]).toEqual([5, 0]);
});

test('while its function is closed a key counts nothing', () => {
  const check = vi.spyOn(FunctionOpenMgr.Ins, 'checkOpen').mockReturnValue({ ...openCheck(), allow: false });
  dots.addDotChildren(GROUP, LEAF);
  dots.registerDotCheck(LEAF, () => 3);
  dots.registerDotCheck(GROUP, () => 1, undefined, 1701);
  dots.refreshDot(GROUP);
  expect([countOf(GROUP), check.mock.calls]).toEqual([0, [[1701, false]]]);
});

test('no key is above itself', () => {
  dots.addDotChildren(MENU, GROUP);
  dots.addDotChildren(GROUP, LEAF);
  dots.addDotChildren(LEAF, [MENU, GROUP, LEAF]);
  expect([dots.getDotNode(LEAF).dotChildren, dots.getDotNode(MENU).dotParents]).toEqual([[], []]);
});

test('a badge shows the count on request, and many as dots', () => {
  let count = 99;
  dots.registerDotCheck(LEAF, () => count);
  dots.attachDot(LEAF, button, { showNum: true });
  expect(shownOn(button)).toEqual([]);
  const texts = [99, 100, 0].map(value => {
    count = value;
    dots.refreshDot(LEAF);
    return shownOn(button);
  });
  expect(texts).toEqual([['99'], ['···'], []]);
  dots.detachDot(LEAF);
  count = 4;
  dots.refreshDot(LEAF);
  dots.attachDot(LEAF, button, { showNum: false, x: 5 });
  expect([shownOn(button), button.children.map(({ x, y }) => [x, y])]).toEqual([[''], [[5, 30]]]);
});

test('a key has one badge, until the view with it closes', () => {
  const window = new Node('window');
  button.parent!.addChild(window);
  const first = addNode(window);
  dots.registerDotCheck(LEAF, () => 1);
  dots.refreshDot(LEAF);
  dots.attachDot(LEAF, first);
  dots.attachDot(LEAF, button);
  expect([shownOn(first), shownOn(button), dots.isDotAttached(LEAF, button)]).toEqual([[''], [], true]);
  window.destroy();
  clock.advance(0.1);
  dots.attachDot(LEAF, button);
  expect(shownOn(button)).toEqual(['']);
});

test('a dot of the prefab is switched in place of an own one', () => {
  const sprite = addNode(button).addComponent(GameSprite);
  const label = addNode(button).addComponent(Label);
  dots.registerDotCheck(LEAF, () => 8);
  dots.bindDotImage(LEAF, sprite, label, { showNum: true });
  expect([sprite.node.active, label.node.active]).toEqual([false, false]);
  dots.refreshDot(LEAF);
  expect([sprite.node.active, label.string, button.children.length]).toEqual([true, '8', 2]);
  dots.detachDot(LEAF);
  expect(sprite.node.active).toBe(false);
});

test('simple dots come and go by their node, and a pooled badge brings nothing of its last use', () => {
  dots.registerDotCheck(LEAF, () => 8);
  dots.refreshDot(LEAF);
  dots.attachDot(LEAF, button, { showNum: true, scale: 2 });
  shownOn(button);
  dots.detachDot(LEAF);
  for (let i = 0; i < 2; i++) dots.showSimpleDot(button);
  expect([shownOn(button), button.children.map(({ x, y, scale }) => [x, y, scale])]).toEqual([[''], [[40, 20, 1]]]);
  dots.hideSimpleDot(button);
  expect(button.children).toEqual([]);

  dots.showSimpleDot(button);
  button.children[0]!.destroy();
  clock.advance(0.1);
  dots.showSimpleDot(button);
  expect(shownOn(button)).toEqual(['']);
  const [badge] = button.children;
  button.destroy();
  clock.advance(0.1);
  dots.hideSimpleDot(button);
  const other = addNode(startUI().getLayerNode(ViewLayerType.Window)!);
  dots.showSimpleDot(other);
  expect([badge!.isValid, shownOn(other)]).toEqual([false, ['']]);
});

test('a key that waits is refreshed once, with the last of its steps', () => {
  const check = vi.fn(() => 1);
  dots.registerDotCheck(LEAF, check);
  dots.deferDotsUntilReady([DataReadyStep.HeroData, DataReadyStep.BagData], [LEAF]);
  dots.signalDataReady(DataReadyStep.BagData);
  expect(check).not.toHaveBeenCalled();
  for (let i = 0; i < 2; i++) dots.signalDataReady(DataReadyStep.HeroData);
  expect(check).toHaveBeenCalledTimes(1);
});

test('after the logout nothing is known, and no dot is left', () => {
  dots.addDotChildren(MENU, LEAF);
  dots.registerDotCheck(LEAF, () => 1);
  dots.attachDot(MENU, button);
  dots.refreshDot(LEAF);
  dots.clearDots();
  dots.refreshDot(LEAF);
  expect([dots.hasDot(MENU), dots.hasDot(LEAF), shownOn(button)]).toEqual([false, false, []]);
});
