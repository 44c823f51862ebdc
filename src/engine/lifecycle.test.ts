import { beforeEach, expect, test } from 'vitest';
import { Prefab } from './assets/Prefab';
import { Component } from './Component';
import { engine } from './Engine';
import { field } from './fields';
import { instantiate } from './instantiate';
import type { Node } from './Node';
import { comp, node, ref } from './prefab';
import { setErrorReporter } from './report';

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

test('one that leaves the tree and returns during its update is loaded, started and updated once', () => {
  class Jumper extends Probe {
    override update() {
      super.update();
      const { parent } = this.node;
      this.node.parent = null;
      this.node.parent = parent;
    }
  }
  engine.root.addChild(instantiate(new Prefab(node('j', comp(Jumper, { id: 'j' })))));
  engine.step();
  expect(log).toEqual(['j load', 'j enable', 'j start', 'j update', 'j disable', 'j enable']);
});

test('a disabled component is loaded and no more; one added during an update starts in the next frame', () => {
  class Maker extends Probe {
    override update() {
      super.update();
      if (!this.getComponent(Late)) this.node.addComponent(Late);
    }
  }
  class Late extends Probe {
    override id = 'late';
  }
  const made = instantiate(new Prefab(node('m', comp(Probe, { id: 'off', enabled: false }), comp(Maker, { id: 'm' }))));
  engine.root.addChild(made);
  engine.step();
  expect(log).toEqual(['off load', 'm load', 'm enable', 'm start', 'm update', 'late load', 'late enable']);
  log = [];
  engine.step();
  expect(log).toEqual(['late start', 'm update', 'late update']);
  log = [];
  made.destroy();
  engine.step();
  expect(log).toEqual(['m disable', 'late disable', 'off destroy', 'm destroy', 'late destroy']);
});

test('a callback that fails is reported by name and stops nobody', () => {
  class Broken extends Component {
    override onLoad() {
      throw new Error('load');
    }
    override update() {
      throw new Error('update');
    }
  }
  const errors: string[] = [];
  setErrorReporter((error, where) => errors.push(`${where}: ${(error as Error).message}`));
  engine.root.addChild(instantiate(new Prefab(node('x', comp(Broken), comp(Probe, { id: 'p' })))));
  engine.step();
  expect(errors).toEqual(['Canvas/x Broken.onLoad: load', 'Canvas/x Broken.update: update']);
  expect(log).toEqual(['p load', 'p enable', 'p start', 'p update']);
});
