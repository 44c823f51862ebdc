import type { Thing } from '../../bag/item/ItemTable';

/** What small draws bring, in the previews and in the world. */
export const smallPrizes: readonly Thing[] = [
  [1, 2, 2000],
  [3, 30000002, 1],
  [3, 30000007, 5],
  [3, 30000008, 10],
  [3, 30000022, 5],
  [1, 1, 20],
  [3, 30000020, 2],
  [3, 30000001, 1],
];

/** The same for better ones. */
export const prizes: readonly Thing[] = [
  [1, 2, 5000],
  [3, 30000001, 1],
  [3, 30000022, 5],
  [3, 30800301, 10],
  [1, 1, 100],
  [3, 30000007, 5],
  [3, 34200004, 1],
  [3, 30000002, 2],
  [3, 30000008, 10],
  [3, 30000022, 20],
  [1, 2, 20_000],
  [3, 30000020, 2],
];
