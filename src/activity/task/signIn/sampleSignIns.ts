import type { Thing } from '../../../bag/item/ItemTable';
import type { LoginDay } from './loginDays';
import type { MonthConfig } from './monthSignIn';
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

const things: readonly Thing[] = [
  [1, 2, 5000],
  [3, 30000002, 5],
  [1, 1, 30],
  [3, 30000008, 10],
  [3, 30000003, 1],
];

export const sampleMonths: MonthConfig = [
  Array.from({ length: 12 }, (_, month) => [
    month + 1,
    Array.from(
      { length: 31 },
      (_, day) => [0, 0, [(day + 1) % 7 ? things[day % things.length]! : [3, 30000001, 2]]] as const,
    ),
  ]),
  [[1, 1, 20]],
];

export const sampleLoginDays: readonly LoginDay[] = [
  [1, 1, [[1, 2, 8000]]],
  [2, 2, [[3, 30000002, 8]]],
  [3, 3, [[1, 1, 60]]],
  [4, 4, [[3, 30000008, 15]]],
  [5, 5, [[3, 30000003, 2]]],
  [6, 6, [[1, 4, 150]]],
  [7, 7, [[3, 30000001, 5]]],
];
// biome-ignore-end format: a row each
