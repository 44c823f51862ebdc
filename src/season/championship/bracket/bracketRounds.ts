/** From the middle of the drawing; y goes up. */
type Place = readonly [x: number, y: number];

export interface Round {
  readonly places: readonly Place[];
  /** The numbers of the matches that are fought for them. */
  readonly matches?: readonly number[];
}

/** From the middle outwards. Two neighbours of a round play for one place of the round before. */
export const groupRounds: readonly Round[] = [
  { places: [[0, 0]] },
  {
    places: [
      [0, 140],
      [0, -140],
    ],
  },
  {
    places: [
      [-110, 260],
      [110, 260],
      [-110, -260],
      [110, -260],
    ],
  },
  {
    places: [
      [-260, 350],
      [-260, 170],
      [260, 350],
      [260, 170],
      [-260, -350],
      [-260, -170],
      [260, -350],
      [260, -170],
    ],
  },
];

export const finalRounds: readonly Round[] = [
  { places: [[0, 0]] },
  {
    places: [
      [240, 0],
      [-240, 0],
    ],
    matches: [2, 1],
  },
  {
    places: [
      [430, 130],
      [430, -130],
      [-430, 130],
      [-430, -130],
    ],
    matches: [3, 4, 1, 2],
  },
  {
    places: [
      [230, 250],
      [630, 250],
      [230, -250],
      [630, -250],
      [-230, 250],
      [-630, 250],
      [-230, -250],
      [-630, -250],
    ],
    matches: [5, 6, 7, 8, 2, 1, 4, 3],
  },
  {
    places: [
      [330, 370],
      [130, 370],
      [730, 370],
      [530, 370],
      [330, -370],
      [130, -370],
      [730, -370],
      [530, -370],
      [-330, 370],
      [-130, 370],
      [-730, 370],
      [-530, 370],
      [-330, -370],
      [-130, -370],
      [-730, -370],
      [-530, -370],
    ],
  },
];
