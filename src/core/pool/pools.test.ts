/*
 * Checks what the pools promise to those who take and give back: the order of reuse, the effect of
 * a second return, the size limits and the state in which an object comes back. Most checks
 * compare identity with `toBe`, since an equal but newly made object would mean that nothing was
 * reused.
 */
import { expect, test } from 'vitest';
import { Prefab } from '../../engine/assets/Prefab';
import { Label } from '../../engine/components/Label';
import { Vec2, Vec3 } from '../../engine/math';
import { Node } from '../../engine/Node';
import { node } from '../../engine/prefab';
import { RegisterClass } from '../base/RegisterClass';
import { TextureMonitor } from '../monitor/TextureMonitor';
import { NodePoolMgr } from './NodePoolMgr';
import { NodePoolType } from './NodePoolType';
import type { PoolObject } from './ObjectPool';
import { PooledLabel } from './PooledLabel';
import { PoolMgr } from './PoolMgr';
import { PoolNodeComponent } from './PoolNodeComponent';
import { PosPool } from './PosPool';
import { PrefabNodePool } from './PrefabNodePool';
import { VecPool } from './VecPool';

@RegisterClass('PooledCoin')
class PooledCoin implements PoolObject {
  calls: string[] = [];
  impl() {
    this.calls.push('impl');
  }
  recover() {
    this.calls.push('recover');
  }
}

/**
 * Inherits the hooks but is not registered itself, and the registration of its parent does not
 * count for it.
 */
class Stranger extends PooledCoin {}

test('objects leave in the order in which they came back, and twice given is once kept', () => {
  const pool = PoolMgr.Ins;
  const first = pool.impl(PooledCoin);
  const second = pool.impl(PooledCoin);
  for (const coin of [first, second, first]) pool.recover(coin);
  // The second return of `first` finds it still waiting, so `recover` does not run again.
  expect(first.calls).toEqual(['impl', 'recover']);
  // The name leads to the same idle set as the class.
  expect(pool.impl('PooledCoin')).toBe(first);
  // With `first` taken again, only `second` still waits: one class, one object.
  expect(TextureMonitor.Ins.reports()).toContainEqual({ size: 0, tip: '对象池1种共1个Class' });
  pool.clearClass(PooledCoin);
  expect(pool.impl(PooledCoin)).not.toBe(second);
});

test('only registered classes are pooled', () => {
  const stranger = new Stranger();
  PoolMgr.Ins.recover(stranger);
  // The empty list shows that an unregistered object is turned away before its `recover` hook is
  // called.
  expect(stranger.calls).toEqual([]);
  expect([PoolMgr.Ins.impl(Stranger), PoolMgr.Ins.impl('Nobody')]).toEqual([undefined, undefined]);
});

test('a node pool takes one more than its size and destroys the rest', () => {
  const bars = Array.from({ length: 15 }, () => new Node('bar'));
  for (const bar of bars) NodePoolMgr.Ins.put(NodePoolType.UnitInfoBar, bar);
  expect(NodePoolMgr.Ins.poolSize(NodePoolType.UnitInfoBar)).toBe(14);
  // Of 15 bars, indexes 0 to 13 are kept, and the last one is destroyed instead of being left to
  // the caller.
  expect(bars.filter(bar => !bar.isValid)).toEqual([bars[14]]);
  expect(NodePoolMgr.Ins.get(NodePoolType.BagItemIcon)).toBeUndefined();
});

test('a list gives back what it took from the pool, unless it has none', () => {
  const cells = new Node('list').addComponent(PoolNodeComponent);
  const icon = new Node('icon');
  NodePoolMgr.Ins.put(NodePoolType.BagItemIcon, icon);
  // The type is still `None`, so the waiting icon is not touched.
  expect(cells.getNode()).toBeUndefined();
  cells.poolType = NodePoolType.BagItemIcon;
  expect(cells.getNode()).toBe(icon);
  cells.returnAll();
  // The first call emptied the list of taken nodes, so this one must not put the icon back a
  // second time.
  cells.returnAll();
  expect(NodePoolMgr.Ins.poolSize(NodePoolType.BagItemIcon)).toBe(1);
});

test('prefab nodes come from the pool of their name, or are made', () => {
  const pool = PrefabNodePool.ins;
  // Inactive in the prefab, so that `active` being true below proves that `getNode` switched it
  // on.
  const coin = new Prefab(node('coin', { active: false }));
  const parent = new Node('layer');
  expect(pool.getNode('coin')).toBeNull();
  pool.registerPrefab('coin', coin);
  const made = pool.getNode('coin', parent, { x: 3, y: 4 })!;
  expect([made.parent, made.active, made.x, made.y]).toEqual([parent, true, 3, 4]);
  pool.putNode(made);
  expect(made.parent).toBeUndefined();
  expect(pool.getNodeOfPrefab(coin)).toBe(made);
});

test('a position given back twice is handed out once, empty', () => {
  const pool = PosPool.Ins;
  const position = pool.implXYZ(1, 2, 3);
  pool.recover(position);
  pool.recover(position);
  expect(pool.impl()).toBe(position);
  expect(position).toMatchObject({ x: 0, y: 0, z: 0 });
  const target = new Vec3();
  expect(pool.impl(new Vec3(1, 2, 3), target)).toBe(target);
  // Had the second return stored the position twice, it would come out again here while still in
  // use.
  expect(pool.impl()).not.toBe(position);
});

test('the vector pool holds 240 and hands them out in order', () => {
  const pool = VecPool.ins;
  // One more than the limit: 240 are stored, and the last, which held (240, 1), is zeroed and
  // dropped.
  const vectors = Array.from({ length: 241 }, (_, i) => new Vec2(i, 1));
  for (const vector of vectors) pool.Vec2 = vector;
  // `getVec2` takes the next vector in line, `vectors[1]`, and overwrites its values.
  expect([pool.Vec2, pool.getVec2(8, 9)]).toEqual([vectors[0], vectors[1]]);
  expect(vectors[1]).toMatchObject({ x: 8, y: 9 });
  expect(vectors[240]).toMatchObject({ x: 0, y: 0 });
});

test('a pooled text keeps its node', () => {
  const text = PoolMgr.Ins.impl(PooledLabel);
  text.init('暴击', 0xff8000);
  PoolMgr.Ins.recover(text);
  expect(PoolMgr.Ins.impl(PooledLabel)).toBe(text);
  // One label in the list means that reuse added no second component; the size set in the
  // constructor is still there.
  expect(text.root.getComponents(Label).map(label => [label.string, label.fontSize])).toEqual([['暴击', 26]]);
  expect(text.root.color.toHex()).toBe('#ff8000');
});
