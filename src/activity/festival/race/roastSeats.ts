interface Seat {
  at: readonly [x: number, y: number];
  /** Whoever loses the seat leaves to `out`; who wins it comes from `from`, by default the same side. */
  out: number;
  from?: number;
  scale: number;
}

const LEFT = -500;
const RIGHT = 500;

/** Round the table, from the first place on. */
export const roastSeats: readonly Seat[] = [
  { at: [0, 260], out: RIGHT, from: LEFT, scale: 0.56 },
  { at: [-260, 150], out: LEFT, scale: 0.5 },
  { at: [260, 150], out: RIGHT, scale: 0.5 },
  { at: [-280, -10], out: LEFT, scale: 0.5 },
  { at: [280, -10], out: RIGHT, scale: 0.5 },
  { at: [-280, -180], out: LEFT, scale: 0.5 },
  { at: [280, -180], out: RIGHT, scale: 0.5 },
];
