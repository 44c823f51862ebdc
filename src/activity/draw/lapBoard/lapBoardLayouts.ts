import type { PointLike } from '../../../engine/math';

type Point = readonly [x: number, y: number];

/** Where the figure walks and where the rewards lie, in steps of the grid. The first place is the start, without a reward. */
interface LapLoop {
  path: readonly Point[];
  rewards: readonly Point[];
}

interface LapBoardLayout {
  loop: LapLoop;
  /** On the board, of the first place. */
  startPos: Point;
  /** Single rewards float up and down over a mark. */
  isFloat?: boolean;
  isShowNum?: boolean;
  buildScale?: number;
  bgImgY?: number;
  /** Something moves in the air. */
  hasScenery?: boolean;
}

// biome-ignore-start format: places
const bridge: readonly Point[] = [
  [0, 0],
  [-1, 1],
  [-2, 2],
  [-3, 3],
  [-2, 4],
  [-1, 5],
  [0, 6],
  [-1, 7],
  [-2, 8],
  [-3, 9],
  [-2, 10],
  [-1, 11],
  [0, 12],
  [1, 11],
  [2, 10],
  [3, 9],
  [4, 8],
  [3, 7],
  [4, 6],
  [5, 5],
  [4, 4],
  [3, 3],
  [2, 2],
  [1, 1],
];
/** Some rewards lie a little beside the way. */
const moved: { readonly [pos: number]: Point } = {
  3: [-2.8, 3.3],
  4: [-1.8, 4],
  8: [-1.8, 8.2],
  13: [0.9, 10.8],
  14: [1.9, 9.8],
  15: [2.8, 8.8],
  16: [3.8, 8],
  17: [3, 7.2],
};
const outside: readonly Point[] = [
  [0, 0],
  [-2, 0],
  [-3, 1],
  [-4, 4],
  [-3, 5],
  [-2, 6],
  [1, 7],
  [0, 8],
  [-3, 7],
  [-4, 10],
  [-3, 11],
  [-2, 12],
  [1, 13],
  [2, 12],
  [3, 11],
  [4, 10],
  [5, 9],
  [2, 6],
  [5, 7],
  [6, 6],
  [5, 3],
  [4, 2],
  [3, 1],
  [2, 0],
];
const court: readonly Point[] = [
  [0, 0],
  [-1, 1],
  [-2, 2],
  [-3, 3],
  [-4, 4],
  [-5, 5],
  [-4, 6],
  [-3, 7],
  [-2, 8],
  [-1, 7],
  [0, 6],
  [1, 7],
  [2, 8],
  [3, 7],
  [4, 6],
  [5, 5],
  [4, 4],
  [3, 3],
  [2, 2],
  [1, 1],
];
const hillside: readonly Point[] = [
  [0, 0],
  [-1, 1],
  [-2, 2],
  [-3, 3],
  [-4, 4],
  [-5, 5],
  [-6, 6],
  [-7, 7],
  [-6, 8],
  [-5, 9],
  [-4, 10],
  [-3, 11],
  [-2, 12],
  [-1, 11],
  [0, 10],
  [1, 9],
  [0, 8],
  [-1, 7],
  [-2, 6],
  [-1, 5],
  [0, 4],
  [1, 3],
  [2, 2],
  [1, 1],
];
// biome-ignore-end format: places

const onPath = (path: readonly Point[]): LapLoop => ({ path, rewards: path });
const overBridge: LapLoop = { path: bridge, rewards: bridge.map((place, pos) => moved[pos] ?? place) };

const low: Point = [-60, -265];
const middle: Point = [0, -128];
const yard: LapBoardLayout = { loop: onPath(court), startPos: middle, buildScale: 0.8 };

/** By the theme that the activity names. */
export const LapBoardLayouts: { readonly [theme: string]: LapBoardLayout } = {
  spring_meadow: { loop: overBridge, startPos: low },
  lake_meadow: { loop: { path: bridge, rewards: outside }, startPos: low, isFloat: true, isShowNum: true },
  night_meadow: yard,
  autumn_meadow: yard,
  snow_meadow: yard,
  forest_meadow: { loop: overBridge, startPos: low },
  home_meadow: { loop: onPath(hillside), startPos: [153, -268], bgImgY: 0, hasScenery: true },
};

const FIRST = 'spring_meadow';

/** A theme that nobody knows looks like the first one. */
export const layoutOf = (theme: string): LapBoardLayout => LapBoardLayouts[theme] ?? LapBoardLayouts[FIRST]!;

const STEP = { x: 65, y: 47 };

export const gridToLocal = ({ startPos }: LapBoardLayout, [x, y]: Point): PointLike => ({
  x: startPos[0] + STEP.x * x,
  y: startPos[1] + STEP.y * y,
});
