import type { Thing } from '../../../bag/item/ItemTable';
import type { Heroine, IntimacyGift } from './intimacy';

// What the world offers and the preview shows.

const gift = (code: number, intimacy: number): IntimacyGift => [[3, code, 1], intimacy];

const gifts = [gift(30000613, 5), gift(30000614, 10), gift(30000615, 20)];

const heroine = (code: number, ...rewards: Thing[][]): Heroine => [
  code,
  rewards.map((things, i) => [100 * (i + 1), things]),
  gifts,
];

// biome-ignore format: a row each
export const sampleIntimacy: readonly Heroine[] = [
  heroine(41000109, [[1, 1, 50]], [[3, 30000001, 3], [1, 2, 20_000]], [[3, 30000005, 1]], [[3, 30800109, 20], [1, 1, 200]]),
  heroine(41000206, [[1, 1, 50]], [[3, 30000002, 10], [1, 2, 20_000]], [[3, 30000005, 1]], [[3, 30800206, 20], [1, 1, 200]]),
  heroine(41000409, [[1, 1, 50]], [[3, 30000008, 20], [1, 2, 20_000]], [[3, 30000005, 1]], [[3, 30800409, 20], [1, 1, 200]]),
];
