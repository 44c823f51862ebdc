import type { BenchRow } from './BenchRow';
import { frameRows, loadRun } from './FrameRun';

/** A battle with its effects and floating numbers. */
export default async function bench(): Promise<BenchRow[]> {
  const { frameTimes } = await loadRun<typeof import('./BattleFrameRun')>('BattleFrameRun');
  frameTimes('first'); // its first frames wait for the world, which draws the art only now
  return frameRows('frame of a battle with twelve units, without drawing', frameTimes('second'));
}
