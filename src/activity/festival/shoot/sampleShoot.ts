import { SHOTS, type ShootConfig, type ShootLevel } from './shooting';

/** Defenders from the left to the right: standing ones, jumping ones and small ones. */
const walls: readonly ShootLevel[3][] = [
  [[], [], []],
  [[], [0, 1, 1], []],
  [[0, 1, 1], [], [1, 1]],
  [[], [3, 2, 2, 3], []],
  [
    [1, 1],
    [0, 3, 3],
    [0, 1, 1],
  ],
  [
    [0, 0, 2, 2],
    [0, 1, 1],
    [2, 2],
  ],
  [
    [0, 1, 2, 1],
    [3, 0, 0, 3],
    [1, 2, 1],
  ],
];
const balls = [0, -0.25, 0.25, -0.1, 0.4] as const;
const winds = [0, 0, 0.08, -0.12, 0.16] as const;

/** Each day begins easily; with the days the defenders change, and the wind turns. */
function level(_: unknown, i: number): ShootLevel {
  const shot = i % SHOTS;
  const day = Math.floor(i / SHOTS);
  const side = day % 2 ? -1 : 1;
  const reach = 0.1 + 0.05 * shot;
  const wall = walls[shot && ((shot + day) % (walls.length - 1)) + 1]!;
  const keeper = [[0.5 - reach, 0.5 + reach], 0.2 + 0.08 * shot] as const;
  return [0, [side * balls[shot]!, -0.66], 1.1, wall, keeper, [side * winds[shot]!, 0]];
}

const levels = Array.from({ length: 7 * SHOTS }, level);

/** What the world offers and the preview shows. */
export const sampleShoot: ShootConfig = [
  levels.length,
  0,
  0,
  [
    [
      ['1.拖动球员选择站位，松手即可射门'],
      ['2.球员离球越近，球飞得越高；注意风向'],
      ['3.连进5球或失误3次即结束'],
      ['4.每次按进球数发奖，每日首达另有奖励'],
    ],
    levels,
  ],
];
