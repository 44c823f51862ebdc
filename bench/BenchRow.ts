export interface BenchRow {
  name: string;
  value: number;
  unit: string;
  /** The same work done by the peer, in the same unit. */
  peer?: number;
  /** What we promise, in words. */
  limit: string;
  ok: boolean;
}

const ROUNDS = 8;
/** Milliseconds. */
const ROUND_TIME = 60;

/** Calls a second of each function, in its best round. They take turns, so that a busy moment hits them all. */
export function callsPerSecond(...runs: (() => unknown)[]): number[] {
  const best = runs.map(() => 0);
  for (let round = 0; round < ROUNDS; round++) {
    runs.forEach((run, i) => {
      const start = performance.now();
      let calls = 0;
      let time = 0;
      while (time < ROUND_TIME) {
        for (let n = 0; n < 20; n++) run();
        calls += 20;
        time = performance.now() - start;
      }
      best[i] = Math.max(best[i]!, (calls / time) * 1000);
    });
  }
  return best;
}
