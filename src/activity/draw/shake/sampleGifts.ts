import type { Thing } from '../../../bag/item/ItemTable';
import { drawItem } from '../drawItem';
import type { ShakeConfig } from './shakeDraw';

const gifts: readonly Thing[] = [
  [1, 2, 5000],
  [3, 30000001, 1],
  [3, 30000022, 5],
  [3, 30800301, 10],
  [1, 1, 100],
  [3, 30000007, 5],
  [3, 34200004, 1],
  [3, 30000002, 2],
  [3, 30000008, 10],
];

export const sampleGifts: ShakeConfig = [[drawItem], gifts.map((thing, i) => [i + 1, 0, [thing]])];
