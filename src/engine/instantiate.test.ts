/*
 * Checks what instantiate makes of a live node and of a prefab: references within the source must
 * lead to the matching parts of the copy, while values such as vectors must be its own. Panel has
 * a field for each kind of value and two plain counters that betray a setter or a timer that ran
 * on the copy.
 */
import { expect, test } from 'vitest';
import { Prefab } from './assets/Prefab';
import { SpriteFrame } from './assets/SpriteFrame';
import { Component } from './Component';
import { engine } from './Engine';
import { field } from './fields';
import { clock } from './headless/drivers';
import { instantiate } from './instantiate';
import { Vec2 } from './math';
import { Node } from './Node';
import { comp, node } from './prefab';
import { tween } from './tween';

/**
 * Neither a node nor a component, so it shows that plain objects with fields are copied too, with
 * their class and with references turned to the copy.
 */
class Handler {
  @field target?: Node;
  @field name = '';
}

class Panel extends Component {
  @field button?: Node;
  @field outside?: Node;
  @field friend?: Panel;
  @field frame?: SpriteFrame;
  @field offset = new Vec2();
  @field handlers: Handler[] = [];
  private _title = '';
  opened = 0;
  ticks = 0;

  @field
  get title(): string {
    return this._title;
  }
  /**
   * The count tells whether the title came through here: the copy has the title while its count
   * stays 0.
   */
  set title(title: string) {
    this._title = title;
    this.opened++;
  }
}

test('a copy refers to its own parts, shares only assets and the outside, and has nothing running', () => {
  const source = new Node('panel');
  const button = new Node('button');
  const gone = new Node('gone');
  source.addChild(button);
  source.addChild(gone);
  Object.assign(source, { x: 5, angle: 30, opacity: 100, zIndex: 2 });
  const panel = source.addComponent(Panel);
  const friend = button.addComponent(Panel);
  friend.enabled = false;
  const handler = Object.assign(new Handler(), { target: button, name: 'onTap' });
  const [outside, frame] = [new Node('outside'), new SpriteFrame()];
  Object.assign(panel, { button, outside, friend, frame, offset: new Vec2(1, 2), handlers: [handler], title: 'Mail' });
  engine.root.addChild(source);
  // Destroyed before the copy is made, so it must be missing from the copy's children.
  gone.destroy();
  source.on('x', () => {});
  panel.schedule(() => panel.ticks++, 0);
  tween(source).to(1, { x: 50 }).start();

  const copy = instantiate(source);
  engine.root.addChild(copy);
  // Gives a timer or tween time to show itself on the copy, which must still have 0 ticks and
  // stand at x = 5.
  clock.advance(0.5);
  const made = copy.getComponent(Panel)!;
  const madeButton = copy.getChild('button')!;
  expect(copy).toMatchObject({ name: 'panel', x: 5, angle: 30, opacity: 100, zIndex: 2, listenerCount: 0 });
  expect([made.ticks, made.opened, made.title]).toEqual([0, 0, 'Mail']);
  expect(made.button).toBe(madeButton);
  expect(made.friend).toBe(madeButton.getComponent(Panel));
  expect(made.friend!.enabled).toBe(false);
  expect([made.outside, made.frame]).toEqual([outside, frame]);
  expect(made.handlers[0]).toBeInstanceOf(Handler);
  expect(made.handlers[0]).toMatchObject({ name: 'onTap', target: madeButton });
  expect(made.handlers[0]!.target).toBe(madeButton);
  expect(copy.children).toEqual([madeButton]);
  made.offset.x = 9;
  expect(panel.offset.x).toBe(1);
});

test('nodes from one prefab do not share their vectors', () => {
  const prefab = new Prefab(node('panel', comp(Panel, { offset: new Vec2(1, 2) })));
  const [a, b] = [instantiate(prefab), instantiate(prefab)].map(made => made.getComponent(Panel)!) as [Panel, Panel];
  a.offset.x = 9;
  // The third panel is built after the write, so it would read 9 if the first one held the
  // prefab's own vector.
  expect([b.offset.x, instantiate(prefab).getComponent(Panel)!.offset.x]).toEqual([1, 1]);
});
