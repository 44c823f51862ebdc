import type { SignInConfig } from './signIn';

// What the world offers and the preview shows.

// biome-ignore-start format: a row each
export const sampleSignIn: SignInConfig = [
  [
    [[1, 2, 10_000]],
    [[3, 30000002, 5]],
    [[1, 1, 50]],
    [[3, 30000008, 20]],
    [[3, 30000003, 2]],
    [[1, 4, 100]],
    [
      [3, 30000001, 3],
      [1, 1, 100],
    ],
    [[1, 2, 20_000]],
    [[3, 30000002, 10]],
    [[1, 1, 80]],
    [[3, 30000007, 10]],
    [[3, 30000003, 4]],
    [[1, 4, 200]],
    [
      [3, 30000001, 10],
      [1, 1, 200],
    ],
  ],
  [
    ['签到规则', 1],
    ['活动期间每日登录，即可多签到一天。', 0],
    ['错过的日子不会失效，可以一次全部签到。', 0],
  ],
];
// biome-ignore-end format: a row each
