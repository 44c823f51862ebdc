import type { IntervalData } from '../../purchase/card/intervals';
import { axes } from '../../purchase/card/sampleIntervals';
import type { ActArgs } from '../../view/ActWindow';
import { sampleAct } from '../../view/sampleAct';

export const sampleHub = (actId: number): ActArgs =>
  sampleAct(actId, axes, {
    cdCodeL: [1, 2],
    rewards: [
      [3, 30000001, 2],
      [1, 1, 50],
      [3, 30000007, 10],
      [3, 30000002, 3],
      [1, 2, 5000],
      [3, 30000008, 8],
    ],
  } satisfies IntervalData);
