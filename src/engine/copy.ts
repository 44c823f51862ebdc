import { Asset } from './assets/Asset';
import { Color } from './Color';
import { Component } from './Component';
import { fieldsOf } from './fields';
import { Rect, Size, Vec2, Vec3 } from './math';
import { Node } from './Node';
import type { AnyClass, Class } from './registry';

/**
 * Copies a node with everything below it. References inside the subtree point to the copies, those to the outside and
 * to assets stay. Listeners, tweens and scheduled calls are not copied; the copy has no parent.
 */
export function copyNode(source: Node): Node {
  const copies = new Map<object, object>();
  const root = copyTree(source, copies);
  for (const [from, to] of copies) {
    if (from instanceof Component) copyFields(from, to as Component, copies);
  }
  return root;
}

function copyTree(source: Node, copies: Map<object, object>): Node {
  const node = new Node(source.name);
  copies.set(source, node);
  node.setSize(source.width, source.height);
  node.setAnchor(source.anchorX, source.anchorY);
  node.position = source.position;
  node.setScale(source.scaleX, source.scaleY);
  node.angle = source.angle;
  node.opacity = source.opacity;
  node.color = source.color;
  node.zIndex = source.zIndex;
  node.active = source.active;
  node.hiddenByView = source.hiddenByView;
  node.touchThrough = source.touchThrough;
  const taken = new Set<Component>();
  for (const component of source.components) {
    const cls = component.constructor as Class<Component>;
    // One that another component requires may be there already.
    const there = node.components.find(other => other.constructor === cls && !taken.has(other));
    const copy = there ?? node.addComponent(cls);
    taken.add(copy);
    copies.set(component, copy);
  }
  for (const child of source.children) {
    if (child.isValid && !child.isGenerated) node.addChild(copyTree(child, copies));
  }
  return node;
}

function copyFields(from: object, to: object, copies: Map<object, object>): void {
  const source = from as Record<string, unknown>;
  const target = to as Record<string, unknown>;
  for (const stored of fieldsOf(from.constructor as AnyClass).values())
    target[stored] = copyValue(source[stored], copies);
  if (from instanceof Component) (to as Component).enabled = from.enabled;
}

/** Of a field: vectors, lists and records are copied, nodes and components only when `copies` has them. */
export function copyValue(value: unknown, copies = new Map<object, object>()): unknown {
  if (typeof value !== 'object' || value === null) return value;
  const copy = copies.get(value);
  if (copy) return copy;
  if (value instanceof Node || value instanceof Component || value instanceof Asset) return value;
  if (Array.isArray(value)) return value.map(item => copyValue(item, copies));
  for (const kind of [Vec2, Vec3, Color, Size, Rect]) if (value instanceof kind) return value.clone();
  const cls = value.constructor as Class;
  if (fieldsOf(cls).size) {
    const record = new cls();
    copies.set(value, record);
    copyFields(value, record, copies);
    return record;
  }
  if (cls !== Object) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, copyValue(item, copies)]));
}
