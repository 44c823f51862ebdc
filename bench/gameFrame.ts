import type { BenchRow } from './BenchRow';
import { frameRows, loadRun } from './FrameRun';

/** The festivals' small games while somebody plays them. */
export default async function bench(): Promise<BenchRow[]> {
  const { games, frameTimes } = await loadRun<typeof import('./GameFrameRun')>('GameFrameRun');
  return Object.entries(games).flatMap(([name, game]) => {
    frameTimes(game); // its first frames wait for the world, which draws the art only now
    return frameRows(`frame of ${name}, without drawing`, frameTimes(game));
  });
}
