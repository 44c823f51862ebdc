/*
 * Follows three nodes through a pool, with a component that logs each way in and out.
 */
import { expect, test } from 'vitest';
import { Component } from './Component';
import { engine } from './Engine';
import { Node } from './Node';
import { NodePool } from './NodePool';

test('nodes leave the tree for the pool, and the one given back last comes first', () => {
  const log: string[] = [];
  class Bullet extends Component {
    unuse() {
      log.push(`${this.node.name} in ${this.node.parent}`);
    }
    reuse() {
      log.push(`${this.node.name} out`);
    }
  }
  const pool = new NodePool(Bullet);
  const [a, b, c] = ['a', 'b', 'c'].map(name => {
    const node = new Node(name);
    node.addComponent(Bullet);
    engine.root.addChild(node);
    return node;
  }) as [Node, Node, Node];
  // The second `b` is ignored, so it is neither counted nor logged twice.
  for (const node of [a, b, b, c]) pool.put(node);
  expect(pool.size).toBe(3);
  c.destroy();
  // The destroyed `c` is on top; `get` drops it without calling `reuse` and goes on to `b`.
  expect([pool.get(), pool.get(), pool.get()]).toEqual([b, a, undefined]);
  expect(log).toEqual(['a in undefined', 'b in undefined', 'c in undefined', 'b out', 'a out']);
  // Refused, as `c` is no longer valid, so `clear` destroys only `a`.
  pool.put(c);
  pool.put(a);
  pool.clear();
  expect([pool.size, a.isValid, b.isValid]).toEqual([0, false, true]);
});
