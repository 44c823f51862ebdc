import { expect, test, vi } from 'vitest';
import { EventDispatcher } from '../../core/events/EventDispatcher';
import { engine } from '../../engine/Engine';
import { Node } from '../../engine/Node';
import { DispatcherComponent } from './DispatcherComponent';

const state = new EventDispatcher();
const CHANGED = 1;
const PICKED = 2;

class ScorePanel extends DispatcherComponent {
  readonly digits = this.g('digits');

  protected override onShow(): void {
    this.listen(state, CHANGED, (_, [score]: [number]) => this.emit(PICKED, this.digits.name, score));
  }
}

function makeNode(): Node {
  const node = new Node('score');
  node.active = false;
  node.addChild(new Node('digits'));
  engine.root.addChild(node);
  return node;
}

test('a panel runs the first node it gets, and listens while it is shown', () => {
  const panel = new ScorePanel();
  panel.dispose();
  const node = makeNode();
  panel.init(node);
  panel.init(makeNode());
  const heard: unknown[] = [];
  panel.on(PICKED, (sender, args) => heard.push([sender === panel, ...args]), heard);

  state.emit(CHANGED, 1);
  panel.showRoot();
  panel.showRoot();
  state.emit(CHANGED, 2);
  panel.hide();
  state.emit(CHANGED, 3);
  expect([heard, panel.root, node.active]).toEqual([[[true, 'digits', 2]], node, false]);
  panel.dispose();
  expect([panel.isLoaded, node.isValid]).toEqual([false, false]);
  const other = makeNode();
  panel.init(other);
  expect(panel.digits).toBe(other.getChild('digits'));
});

test('a panel that goes while it is being told of a change hears no more', () => {
  const panel = new ScorePanel();
  panel.init(makeNode());
  state.on(CHANGED, () => panel.dispose(), panel);
  panel.showRoot();
  const tell = vi.spyOn(panel, 'emit');
  state.emit(CHANGED, 1);
  expect(tell).not.toHaveBeenCalled();
});

test('a part used before its nodes are there fails, and so does one that is missing', () => {
  const panel = new ScorePanel();
  expect(() => {
    panel.digits.opacity = 0;
  }).toThrow();
  expect(() => panel.init(new Node('score'))).toThrow('ScorePanel finds no digits');
});
