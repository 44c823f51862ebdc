import { BagModule } from '../../../bag/BagModule';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';
import { feasts } from './feasts';
import type { FeedData } from './feeding';

export function sampleFeast(actId: number): ActArgs {
  const feast = feasts[actId]!;
  BagModule.Ins.setAll(feast[0].map(([code], i) => ({ code, num: [50, 7, 0, 123, 12][i] })));
  return sampleAct(actId, feast, { points: 130, got: [1, 2] } satisfies FeedData);
}
