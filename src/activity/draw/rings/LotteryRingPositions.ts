import type { PointLike } from '../../../engine/math';

/** Clockwise from the upper left corner: column and row. */
// biome-ignore format: the sides of the ring
const ring = [
  [0, 0], [1, 0], [2, 0],
  [3, 0], [3, 1], [3, 2],
  [3, 3], [2, 3], [1, 3],
  [0, 3], [0, 2], [0, 1],
] as const;

const four = (first: number, last: number) => [0, 1, 2, 3].map(i => first + ((last - first) * i) / 3);

const placesOn = (columns: readonly number[], rows: readonly number[]): readonly PointLike[] =>
  ring.map(([column, row]) => ({ x: columns[column]!, y: rows[row]! }));

export const prizePositions = placesOn([-266, -89, 88, 265], four(355, -190));
/** On the track, beside each prize. */
export const carStops = placesOn(four(-150, 150), four(244, -75));

const corners: readonly PointLike[] = [
  { x: -150, y: 244 },
  { x: 150, y: 244 },
  { x: 150, y: -75 },
  { x: -169, y: -75 },
];

/** The corner that comes next for who stands beside that prize. */
const nextCorner = (place: number) => (Math.floor(place / 3) + 1) % 4;

/** Clockwise from one prize to another, after so many laps. Places count from 0. */
export function wayAround(from: number, to: number, laps: number): PointLike[] {
  const next = nextCorner(from);
  const past = (count: number) => Array.from({ length: count }, (_, i) => corners[(next + i) % 4]!);
  const isBehind = to < from;
  const left = (nextCorner(to) - next + 4) % 4 || (isBehind ? 4 : 0);
  const lap = [...past(4), carStops[from]!];
  return [...Array.from({ length: laps }, () => lap).flat(), ...past(left), carStops[to]!];
}

/** How many prizes it passes on the way. */
export const prizesPassed = (from: number, to: number, laps: number): number => laps * 12 + ((to - from + 12) % 12);
