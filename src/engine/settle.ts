import type { Component } from './Component';
import type { Node } from './Node';
import { reportError } from './report';

/** Something that brings its node's size or place in order at the end of the frame. */
export interface Settling extends Component {
  settle(): void;
}

/** Alignment runs from the parents down; texts before the layouts that hold them; layouts from the children up. */
export enum SettlePhase {
  Align = 0,
  Measure = 1,
  Layout = 2,
}

/** Sizes that still change after so many rounds chase each other: they go on in the next frame. */
const MAX_ROUNDS = 16;

const unsorted = new Set<Node>();
const waiting: Set<Settling>[] = [new Set(), new Set(), new Set()];

export function requestSort(node: Node): void {
  unsorted.add(node);
}

export function requestSettle(phase: SettlePhase, item: Settling): void {
  waiting[phase]!.add(item);
}

/** Called by whoever settles earlier, with an immediate form. */
export function cancelSettle(phase: SettlePhase, item: Settling): void {
  waiting[phase]!.delete(item);
}

/** Leaves every size final. What is not live is dropped: it asks again when it is enabled. */
export function settleAll(): void {
  for (let round = 0; round < MAX_ROUNDS; round++) {
    sortAll();
    if (!waiting.some(set => set.size)) return;
    waiting.forEach((set, phase) => {
      if (!set.size) return;
      const items = [...set].filter(item => item.isLive);
      set.clear();
      if (phase !== SettlePhase.Measure) {
        const direction = phase === SettlePhase.Align ? 1 : -1;
        const depths = new Map(items.map(item => [item, depth(item.node)]));
        items.sort((a, b) => direction * (depths.get(a)! - depths.get(b)!));
      }
      for (const item of items) {
        try {
          item.settle();
        } catch (error) {
          reportError(error, `${item.node.path} ${item.constructor.name}.settle`);
        }
      }
    });
  }
}

function sortAll(): void {
  if (!unsorted.size) return; // clearing an empty set costs as much as a full one
  for (const node of unsorted) node.sortChildren();
  unsorted.clear();
}

function depth(node: Node): number {
  let count = 0;
  for (let above = node.parent; above; above = above.parent) count++;
  return count;
}
