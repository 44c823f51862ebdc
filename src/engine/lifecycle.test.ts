import { beforeEach, expect, test } from 'vitest';
import { Prefab } from './assets/Prefab';
import { Component } from './Component';
import { engine } from './Engine';
import { field } from './fields';
import { instantiate } from './instantiate';
import type { Node } from './Node';
import { comp, node, ref } from './prefab';

let log: string[];
beforeEach(() => {
  log = [];
  engine.root.removeAllChildren();
});

class Probe extends Component {
  @field id = '';
  @field friend?: Node;
  private say(what: string) {
    log.push(`${this.id} ${what}`);
  }
  override onLoad() {
    this.say('load');
  }
  override onEnable() {
    this.say('enable');
  }
  override start() {
    this.say('start');
  }
  override update() {
    this.say('update');
  }
  override onDisable() {
    this.say('disable');
  }
  override onDestroy() {
    this.say('destroy');
  }
}

const family = new Prefab(node('a', comp(Probe, { id: 'a', friend: ref('b') }), node('b', comp(Probe, { id: 'b' }))));

test('a subtree loads whole before it is enabled, and starts in the next frame', () => {
  const a = instantiate(family);
  expect(log).toEqual([]);
  engine.root.addChild(a);
  expect(log).toEqual(['a load', 'b load', 'a enable', 'b enable']);
  log = [];
  engine.step();
  expect(log).toEqual(['a start', 'b start', 'a update', 'b update']);
  log = [];
  a.active = false;
  a.active = true;
  expect(log).toEqual(['a disable', 'b disable', 'a enable', 'b enable']);
  log = [];
  a.destroy();
  expect(a.isValid).toBe(false);
  engine.step();
  expect(log).toEqual(['a disable', 'b disable', 'a destroy', 'b destroy']);
  expect(engine.root.children).toEqual([]);
});
