/*
 * Pins down the order in which components are loaded, enabled, started, updated, disabled and
 * destroyed, also when callbacks throw or change the tree while they run. Probes write each
 * callback with their id to a shared log, which is compared whole, so an extra or repeated call
 * fails a test as surely as a missing one. Entering the tree loads and enables at once; starting,
 * updating and the final destruction wait for a step of the engine.
 */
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

/**
 * Subclasses that override a callback call super to keep their entry in the log; where they do so
 * before or after their own work decides what the order proves.
 */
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

// Building alone calls nothing. Hiding and showing again repeats disable and enable, but neither
// load nor start. After destroy the node is invalid at once, though its onDestroy runs only in the
// next step.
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
      // Read before the node leaves, since afterwards it has no parent to return to.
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
      // This runs in every frame, so without the check each update would add one more.
      if (!this.getComponent(Late)) this.node.addComponent(Late);
    }
  }
  class Late extends Probe {
    override id = 'late';
  }
  const made = instantiate(new Prefab(node('m', comp(Probe, { id: 'off', enabled: false }), comp(Maker, { id: 'm' }))));
  engine.root.addChild(made);
  engine.step();
  // The disabled probe is loaded with the others but never enabled or started; in the end it is
  // destroyed without a disable.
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
  // A failed onLoad doesn't keep the component from being updated, so both errors arrive, each
  // with the node's path and the callback's name.
  expect(errors).toEqual(['Canvas/x Broken.onLoad: load', 'Canvas/x Broken.update: update']);
  expect(log).toEqual(['p load', 'p enable', 'p start', 'p update']);
});

test('components start in the order in which they were enabled last', () => {
  const a = instantiate(family);
  engine.root.addChild(a);
  const first = a.getComponent(Probe)!;
  // Off and on again before the first frame puts a behind b, and the updates follow the same order
  // as the starts.
  first.enabled = false;
  first.enabled = true;
  log = [];
  engine.step();
  expect(log).toEqual(['b start', 'a start', 'b update', 'a update']);
});

test('listeners that fail stop neither the frame nor the destruction of others', () => {
  const errors: string[] = [];
  setErrorReporter((error, where) => errors.push(`${where}: ${(error as Error).message}`));
  // Makes a listener that throws only when it is called.
  const fail = (what: string) => () => {
    throw new Error(what);
  };
  const [a, b] = [instantiate(family), instantiate(family)];
  engine.root.addChild(a);
  engine.root.addChild(b);
  const heard = () => log.push('heard');
  // Kept in a variable because off needs the same function that on was given.
  const broken = fail('frame');
  engine.on('after-update', broken);
  engine.on('after-update', heard);
  a.on('child-removed', fail('removed'));
  a.on('active-changed', fail('hidden'));
  // This error reaches the caller, yet a is destroyed in the next step all the same. The one from
  // child-removed comes up only during that step, so it is reported instead of thrown.
  expect(() => a.destroy()).toThrow('hidden');
  b.destroy();
  log = [];
  engine.step();
  engine.off('after-update', broken);
  engine.off('after-update', heard);
  expect(errors).toEqual(['after-update: frame', 'Canvas/a child-removed: removed']);
  expect(log).toEqual(['heard', 'a destroy', 'b destroy', 'a destroy', 'b destroy']);
  expect([a.isValid, engine.root.children]).toEqual([false, []]);
});

test('a node that leaves is disabled, also when a listener of its parent fails', () => {
  const a = instantiate(family);
  engine.root.addChild(a);
  a.on('child-removed', () => {
    throw new Error('removed');
  });
  const b = a.getChild('b')!;
  log = [];
  // Removed directly, the parent's failing listener does throw to the caller, but b must already
  // be disabled by then.
  expect(() => b.removeFromParent()).toThrow('removed');
  expect([b.activeInHierarchy, log]).toEqual([false, ['b disable']]);
});

test('one that enables itself while it loads is enabled once it has loaded', () => {
  class Waker extends Probe {
    override onLoad() {
      // Set before the load is logged: were it to take effect at once, w enable would stand before
      // w load. It has to wait until b has loaded too.
      this.enabled = true;
      super.onLoad();
    }
  }
  const woken = node('w', comp(Waker, { id: 'w', enabled: false }), node('b', comp(Probe, { id: 'b' })));
  engine.root.addChild(instantiate(new Prefab(woken)));
  expect(log).toEqual(['w load', 'b load', 'w enable', 'b enable']);
});

test('a destroyed node stays dead, though it shows itself again while it is hidden', () => {
  class Stubborn extends Probe {
    override onDisable() {
      super.onDisable();
      this.node.active = true;
    }
  }
  const made = instantiate(new Prefab(node('s', comp(Stubborn, { id: 's' }))));
  engine.root.addChild(made);
  engine.step();
  log = [];
  made.destroy();
  // The second step shows that the node, though set active again, is neither enabled nor destroyed
  // once more.
  engine.step();
  engine.step();
  expect(log).toEqual(['s disable', 's destroy']);
});

test('what a destroyed node hands back to the scene at its end lives on', () => {
  class Saver extends Probe {
    override onDestroy() {
      super.onDestroy();
      engine.root.addChild(this.friend!);
    }
  }
  // The order matters: b is destroyed before its sibling c, so it can move c to the root before
  // c's own turn comes. As c was loaded earlier, it is only enabled there.
  const family = node('a', node('b', comp(Saver, { id: 'b', friend: ref('c') })), node('c', comp(Probe, { id: 'c' })));
  const a = instantiate(new Prefab(family));
  const c = a.getChild('c')!;
  engine.root.addChild(a);
  a.destroy();
  log = [];
  engine.step();
  expect(log).toEqual(['b destroy', 'c enable']);
  expect([c.isValid, engine.root.children]).toEqual([true, [c]]);
});
