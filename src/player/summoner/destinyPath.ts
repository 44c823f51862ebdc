import type { PointLike } from '../../engine/math';

/** The path winds so, and then anew from its last point on. */
const bends: readonly PointLike[] = [
  { x: 83.5, y: -15 },
  { x: 203, y: -147 },
  { x: -59, y: -118 },
  { x: -173.5, y: -303 },
  { x: 54.5, y: -325 },
  { x: 220, y: -423 },
  { x: 129, y: -582 },
  { x: -85, y: -504.5 },
  { x: -214, y: -664.5 },
  { x: 83.5, y: -738 },
];
const [first, last] = [bends[0]!, bends.at(-1)!];
const PERIOD = bends.length - 1;
/** From the upper edge to the first step. */
const TOP = 40;

/** Where the step stands, counted from 0: under the middle of the path's upper edge. */
export function stepPosition(index: number): PointLike {
  const { x, y } = bends[index % PERIOD]!;
  return { x, y: y - first.y - TOP + Math.floor(index / PERIOD) * (last.y - first.y) };
}

/** Of a path with so many steps of that height. */
export function pathHeight(steps: number, stepHeight: number): number {
  const lowest = Math.min(-TOP, ...Array.from({ length: steps }, (_, i) => stepPosition(i).y));
  return stepHeight / 2 - lowest;
}
