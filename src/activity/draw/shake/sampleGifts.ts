import { drawItem } from '../drawItem';
import { prizes } from '../samplePrizes';
import type { ShakeConfig } from './shakeDraw';

/** As many as hang on the tree. */
const gifts = prizes.slice(0, 9);

export const sampleGifts: ShakeConfig = [[drawItem], gifts.map((thing, i) => [i + 1, 0, [thing]])];
