import { beforeEach, expect, test, vi } from 'vitest';
import { TouchEventType } from '../../core/events/TouchEventType';
import { toast } from '../../core/open/toast';
import { builtInMaterial } from '../../engine/assets/Material';
import { ScrollView } from '../../engine/components/ScrollView';
import { Sprite } from '../../engine/components/Sprite';
import { engine } from '../../engine/Engine';
import { clock } from '../../engine/headless/drivers';
import { drag, interrupt, press, release, tap } from '../../engine/headless/touch';
import { Node } from '../../engine/Node';
import { AudioMgr } from '../audio/AudioMgr';
import { BaseItem } from '../list/BaseItem';
import { Gloamix } from './Gloamix';
import { ScaleButton } from './ScaleButton';

let log: string[];
let node: Node;
let button: ScaleButton;
beforeEach(() => {
  log = [];
  vi.spyOn(AudioMgr.Ins, 'playSound').mockImplementation(name => void log.push(name));
  vi.spyOn(AudioMgr.Ins, 'vibrate').mockImplementation(() => void log.push('vibrate'));
  node = new Node('button');
  node.setSize(100, 100);
  button = node.addComponent(ScaleButton);
  button.clickSound = 'click';
  for (const type of [0, 1, 2, 3]) button.on(type, () => log.push(TouchEventType[type]!), log);
  engine.root.addChild(node);
});

const PRESS = ['TouchStart', 'button_press'];
const CLICK = [...PRESS, 'TouchEnd', 'Click', 'click', 'vibrate'];
const settled = () => {
  clock.advance(0.1);
  return [node.scaleX, node.scaleY];
};
/** So far from the button's middle. */
const beside = (x: number) => {
  const middle = node.toWorld();
  return { x: middle.x + x, y: middle.y };
};

test('shrinks while it is pressed; a click may end where the button was before', () => {
  press(node);
  expect(settled()).toEqual([0.95, 0.95]);
  drag(beside(49));
  release();
  expect([log, settled()]).toEqual([CLICK, [1, 1]]);
});

test('a finger that lifts elsewhere, or is taken away there, does not click', () => {
  press(node);
  drag(beside(60));
  release();
  expect([log, settled()]).toEqual([
    [...PRESS, 'TouchCancel'],
    [1, 1],
  ]);
  log = [];
  press(node);
  interrupt();
  expect([log, settled()]).toEqual([
    [...PRESS, 'Click'],
    [1, 1],
  ]);
});

test('a mirrored button that got its size and scale late shrinks and is hit like any other', () => {
  node.setSize(200, 40);
  node.setScale(-2, 2);
  button.Scale = 0.5;
  press(beside(190));
  expect(settled()).toEqual([-1, 1]);
  release();
  expect([log, settled()]).toEqual([CLICK, [-2, 2]]);
});

test('a list that is dragged by the button ends the press without a word', () => {
  const view = new Node('view');
  const list = view.addComponent(ScrollView);
  view.setSize(100, 100);
  const content = new Node('content');
  content.setSize(100, 400);
  list.content = content;
  view.addChild(content);
  content.addChild(node);
  engine.root.addChild(view);
  engine.step();
  press(node);
  drag({ x: beside(0).x, y: beside(0).y + 30 });
  release();
  expect([log, settled()]).toEqual([PRESS, [1, 1]]);
});

test('locked, it emits nothing and does the rest', () => {
  button.locked = true;
  tap(node);
  expect(log).toEqual(CLICK.filter(entry => !/^[A-Z]/.test(entry)));
});

test('while a view loads it asks to wait, once in a while, and a press that began before ends', () => {
  const show = vi.spyOn(toast, 'show');
  press(node);
  settled();
  Gloamix.Ins.beginLoading(node);
  release();
  for (let i = 0; i < 6; i++) tap(node);
  expect([log, settled(), show.mock.calls.length]).toEqual([PRESS, [1, 1], 1]);
  clock.advance(0.25);
  tap(beside(45));
  expect(show).toHaveBeenCalledTimes(2);
  Gloamix.Ins.endLoading(node);
  log = [];
  tap(node);
  expect(log).toEqual(CLICK);
});

test('who opens a view with a button on a button need not hear that it loads, nor who taps it twice', () => {
  const show = vi.spyOn(toast, 'show');
  const inner = new Node('inner');
  inner.setSize(50, 50);
  node.addChild(inner);
  inner.addComponent(ScaleButton).on(TouchEventType.Click, () => Gloamix.Ins.beginLoading(inner), log);
  for (const _ of [1, 2]) tap(inner);
  expect(show).not.toHaveBeenCalled();
  tap(beside(45));
  expect(show).toHaveBeenCalledOnce();
});

test('nor need who taps a thing on a button that tells of itself', () => {
  const show = vi.spyOn(toast, 'show');
  const icon = new Node('icon');
  icon.setSize(50, 50);
  node.addChild(icon);
  icon.on('touch-end', () => Gloamix.Ins.beginLoading(icon));
  tap(icon);
  expect(show).not.toHaveBeenCalled();
});

test('hidden while it is pressed, it comes back in its own size', () => {
  press(node);
  settled();
  node.active = false;
  expect(node.scaleX).toBe(1);
  node.active = true;
  expect(settled()).toEqual([1, 1]);
});

test('grey, it still works', () => {
  const sprite = node.addComponent(Sprite);
  button.isGrey = true;
  expect(sprite.getMaterial()).toBe(builtInMaterial('sprite-grey'));
  tap(node);
  expect(log).toEqual(CLICK);
  button.isGrey = false;
  expect(sprite.getMaterial()).toBe(builtInMaterial('sprite'));
});

test('a cell that is a button as well takes no tap that the button refuses', () => {
  const onTouch = vi.spyOn(Object.assign(node.addComponent(BaseItem), { touchable: true }), 'onTouch');
  node.active = false;
  node.active = true;
  Gloamix.Ins.beginLoading(node);
  tap(node);
  expect(onTouch).not.toHaveBeenCalled();
  Gloamix.Ins.endLoading(node);
  tap(node);
  expect(onTouch).toHaveBeenCalledOnce();
});
